namespace Zestova.Game.Kitchen;

/// <summary>The clock of a pan: shows its food raw, done and burnt.</summary>
public class PanClock(ItemClickBase station, Pan pan) : ClockBase(station, pan.Pans.Item, TypeClock.PAN1 + (int)pan.Pos, pan.Noise)
{
    private const float Lid = 0.4f;

    private string next = "";

    /// <summary>Seen while there is something in the pan.</summary>
    public Node? Fire { get; init; }

    public override void GetFood()
    {
        base.GetFood();
        Play("empty");
    }

    protected override void SetData()
    {
        TimeBurnt = Common.Burn(Kitchen.Restaurant, Item);
        Sound.CheckPlaySound();
        _clockEffect?.OnPlayEffect1();
        Play("close", "cook");
    }

    protected override void Cooking()
    {
        _clockEffect?.OnPlayEffect2();
        Play("open", "done");
        Sound.CheckStopSound();
    }

    protected override void CookingBurn()
    {
        base.CookingBurn();
        Sound.PlayBurnedSound();
        Play("burnt");
    }

    protected virtual void Play(string clip)
    {
        Cancel(PlayNext);
        // Food that was taken is gone at once: it lies on its plate already.
        ObjProduct?.Play(clip, isCut: clip == "empty", seconds: clip == "cook" ? TimeCook - time : 0);
        if (Fire is not null) Fire.IsActive = clip != "empty";
    }

    // Pans with a lid close before they cook and open when they are done.
    private void Play(string before, string clip)
    {
        next = clip;
        if (ObjProduct?.Has(before) != true)
        {
            Play(clip);
            return;
        }
        ObjProduct.Play(before, seconds: Lid);
        After(Lid, PlayNext);
    }

    private void PlayNext() => Play(next);
}
