namespace Zestova.Game.Shell;

/// <summary>Keeps labels translated: they change with the language while they are on the screen.</summary>
public sealed class I18nManager : Singleton<I18nManager>
{
    /// <summary>Binds a label to a term. What is no term is shown as it stands.</summary>
    public void SetLabelTerm(Label label, string newTerm, IReadOnlyDictionary<string, string>? paramValues = null)
    {
        var binding = label.Get<TermBinding>();
        if (!CheckTermExist(newTerm))
        {
            if (newTerm.Length > 0) Log.Write($"Term not Existed : {newTerm}");
            if (binding is not null) binding.Term = "";
            label.Text = newTerm;
            return;
        }
        binding ??= label.Add(new TermBinding());
        binding.Term = newTerm;
        foreach (var (key, value) in paramValues ?? new Dictionary<string, string>()) binding.Values[key] = value;
        binding.Apply();
    }

    public string GetTextI18n(string term, IReadOnlyDictionary<string, string>? paramValues = null) =>
        Texts.Of(term, [.. (paramValues ?? new Dictionary<string, string>()).Select(p => (p.Key, (object)p.Value))]);

    public bool CheckTermExist(string term) => term.Length > 0 && Texts.Has(term);

    public string GetCurrentLanguage() => Texts.Language;

    /// <summary>Changes the language at once and for all later starts.</summary>
    public void ChangeLanguage(string NewLanguage)
    {
        Texts.Language = NewLanguage;
        EventDispatcher.Instance.Dispatch(EventName.ChangeLanguage, false);
    }
}

/// <summary>A label's term: put it on a label that stays while the language changes.</summary>
public sealed class I18nText(string key, params (string Key, string Value)[] i18n_params) : Component
{
    protected override void Created() => I18nManager.Instance.SetLabelTerm(
        (Label)Node, key,
        i18n_params.GroupBy(static p => p.Key, static p => p.Value).ToDictionary(static p => p.Key, static p => p.Last()));
}

/// <summary>What <see cref="I18nManager"/> remembers about a label.</summary>
internal sealed class TermBinding : Component
{
    public string Term { get; set; } = "";

    public Dictionary<string, string> Values { get; } = [];

    public void Apply()
    {
        if (Term.Length > 0) ((Label)Node).Text = I18nManager.Instance.GetTextI18n(Term, Values);
    }

    protected override void Enabled()
    {
        this.Listen(EventName.ChangeLanguage, Apply);
        Apply();
    }
}
