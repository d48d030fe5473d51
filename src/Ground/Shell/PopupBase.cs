namespace Zestova.Game.Shell;

/// <summary>The base of all popups. Once hidden, a popup is gone for good.</summary>
public abstract class PopupBase : Component
{
    /// <summary>Which popup this is, for whoever sets it. Nothing in the game asks.</summary>
    public NamePopups Namepopup { get; set; }

    /// <summary>Its place among popups, for whoever sorts them, lowest first. Nothing in the game asks.</summary>
    public int Priority { get; set; }

    /// <summary>Called once, when the popup has gone: what was waiting for the player goes on.</summary>
    public Action? Closed { get; set; }

    public virtual NamePopups GetNamePopup() => Namepopup;

    public virtual int GetPriority() => Math.Max(0, Priority);

    public virtual void Show()
    {
        if (!IsDestroyed && !Node.IsAwake) Node.IsActive = true;
    }

    /// <summary>Closes it at once. What closes with a movement ends here.</summary>
    public virtual void Hide()
    {
        if (IsDestroyed || !Node.IsAwake) return;
        Node.IsActive = false;
        DestroyPopup();
    }

    /// <summary>Removes a popup that is hidden already.</summary>
    public virtual void DestroyPopup()
    {
        if (IsDestroyed || Node.IsAwake) return;
        Node.Destroy();
        EventDispatcher.Instance.Dispatch(EventName.DestroyPopup);
        Closed?.Invoke();
    }
}
