namespace Zestova.Game.Shift;

/// <summary>Leads the shift: who comes, who is served, when it is over.</summary>
public sealed class GameManage : Component
{
    private static GameManage? instance;

    public static GameManage? Instance => instance.Alive();

    /// <summary>The last dish that was offered found its customer.</summary>
    public bool isServer { get; private set; }

    /// <summary>Offers a dish to the customers.</summary>
    /// <param name="callback">Called when somebody took it.</param>
    /// <param name="_itemStorage">The plate it stands on, emptied when somebody took it.</param>
    public void ServeCustomer(int IDFood, Vector2 _posItem, Action? callback, StorageBase? _itemStorage, bool isCreateFoodEffect, bool isCombo, bool isAutoServe, CustomerObject? CusWhenNoAuto)
    {
        isServer = false;
    }

    /// <summary>Shows what was upgraded since the last shift.</summary>
    public void LoadItem() { }

    /// <summary>Starts the shift's timers.</summary>
    public void CountTime() { }

    protected override void Enabled() => instance = this;
}
