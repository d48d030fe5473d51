using Zestova.Game.Tests.Server;

namespace Zestova.Game.Tests.Store;

/// <summary>A payment takes its time, and players change meanwhile: whoever has bought something gets it.</summary>
public sealed class PurchaseTest : AccountTest
{
    /// <summary>Her store is slow, and a guest begins to play on her computer meanwhile.</summary>
    [Fact]
    public async Task APurchaseIsPaidToWhoeverHasMadeIt()
    {
        await Play("Ben");
        await SignIn();
        var (code, gems) = (SocialPlatformManager.Code, GameConstan.GetGem());
        await Play("Ann");
        ConnectDB.LoadDataGame();
        var before = GameConstan.GetGem();
        Buy();
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => !IAPControler.IsBuying && !DataLoginUtils.IsSaveOfAnother);
        await Settle();
        IAPControler.Instance.PayMissing();
        var ben = GameConstan.GetGem();
        await SignOut();
        IAPControler.Instance.PayMissing();
        Assert.Equal((gems, before + Gems), (ben, GameConstan.GetGem()));
    }

    /// <summary>
    /// A guest buys twice and signs out before the second payment arrives.
    /// When he comes back, that of the computer's own player is under way, and her progress still here.
    /// </summary>
    [Fact]
    public async Task APurchaseWaitsForItsBuyer()
    {
        await Play("Ben");
        await SignIn();
        var code = SocialPlatformManager.Code;
        await Play("Ann");
        var before = GameConstan.GetGem();
        await SignIn(code);
        ConnectDB.LoadDataGame();
        var ben = GameConstan.GetGem();
        Buy();
        await WaitUntil(static () => !IAPControler.IsBuying);
        Buy();
        await SignOut();
        await WaitUntil(static () => !IAPControler.IsBuying);
        Assert.Equal(before, GameConstan.GetGem());

        Buy();
        Login.Network = new Typed(code);
        PlayerChange.SignIn();
        await WaitUntil(static () => SocialPlatformManager.IsLoggedIn);
        IAPControler.Instance.PayMissing();
        await WaitUntil(static () => !IAPControler.IsBuying && !DataLoginUtils.IsSaveOfAnother);
        await Settle();
        IAPControler.Instance.PayMissing();
        ben = GameConstan.GetGem() - ben;
        await SignOut();
        IAPControler.Instance.PayMissing();
        Assert.Equal((2 * Gems, before + Gems), (ben, GameConstan.GetGem()));
    }

    /// <summary>A former version has signed Ann in with a code that it didn't keep: until she has signed out, the account seems to be a guest's.</summary>
    /// <param name="isLate">The payment arrives at the next start.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task APurchaseIsHersWhoseAccountWasTakenForAGuests(bool isLate)
    {
        await Play("Ann");
        await SignIn();
        DataManager.m_DataSocial.ownToken = "";
        DataUtils.DeleteKey(PlayerPrefKey.SaveOwner);
        await Play("Ann");
        ConnectDB.LoadDataGame();
        var (pack, gems) = (Packs.Mega, GameConstan.GetGem());
        Order.Of(pack, pack.Product).Keep(pack.Product);
        await SignOut();
        if (!isLate) Paid();
        await Play("Ann");
        if (isLate) Paid();
        IAPControler.Instance.PayMissing();
        IAPControler.Instance.PayMissing();
        Assert.Equal(gems + Gems, GameConstan.GetGem());

        void Paid() => ((IStoreListener)IAPControler.Instance).ProcessPurchase(new Purchase("one", pack.Product, 1, "USD"));
    }

    // What the pack brings.
    private static int Gems => Packs.Mega.Prizes.Single(static prize => prize.Kind == REWARD_TYPE.Gems).Amount;

    // The store is slow, and the player goes on.
    private void Buy()
    {
        PracticeStore.Instance.Delay = 20;
        IAPControler.Instance.BuyProductID(Packs.Mega, Packs.Mega.Product);
        Step(1);
        Pay(8);
    }
}
