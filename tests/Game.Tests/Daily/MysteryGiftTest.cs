using Zestova.Game.Tests.Results;

namespace Zestova.Game.Tests.Daily;

public sealed class MysteryGiftTest : ResultTest
{
    private static IReadOnlyList<Button> Parcels => [.. Buttons(Texts.Of("Giftbox_Open"))];

    [Fact]
    public void OneParcelIsFreeAndEachOtherCostsAVideo()
    {
        Gates.GiftsWaiting = 2;
        // All parcels hold gems, each another amount.
        Table.GiftboxLandmark.Value.Clear();
        Table.GiftboxLandmark.Value.AddRange(Enumerable.Range(0, 4)
            .Select(static i => new GiftboxLandmarkData { Type = (int)REWARD_TYPE.Gems, Quantity = (int)Math.Pow(10, i) }));
        Open("Prefabs/MysteryGift");
        Step(1);
        Assert.Equal(4, Parcels.Count);

        // Paid at the tap; the second tap finds it open already.
        var parcel = Parcels[2];
        parcel.Tap();
        parcel.Tap();
        var first = GameConstan.GetGem();
        Assert.Contains(first, new[] { 1, 10, 100, 1000 });
        Assert.Equal(1, Gates.GiftsWaiting);
        Step(3);

        Parcels[0].Tap();
        Assert.Equal(first, GameConstan.GetGem());
        Step(4);
        Assert.Contains(GameConstan.GetGem() - first, new[] { 1, 10, 100, 1000 });
        Assert.Equal(1, Gates.GiftsWaiting);
        Assert.Equal(2, Parcels.Count);
        // All is paid: nobody waits until it has landed.
        MysteryGift.Instance!.Close();
        Step(0.5f);
        Assert.Null(MysteryGift.Instance);
    }

    [Fact]
    public void NobodyLeavesWithoutTheFreeOne()
    {
        Gates.GiftsWaiting = 1;
        Open("Prefabs/MysteryGift").Close();
        Assert.Equal(0, Gates.GiftsWaiting);
        // And nobody watches a video for a parcel that goes with the others.
        for (var tenth = 0; tenth < 40; tenth++)
        {
            Parcels.LastOrDefault()?.Tap();
            Assert.False(AllAdsController.IsShowing);
            Step(0.1f);
        }
        Assert.Null(MysteryGift.Instance);
    }

    /// <summary>A game that is closed before anything was unpacked brings the gift again.</summary>
    [Fact]
    public void AGiftThatWasNotUnpackedWaits()
    {
        Gates.GiftsWaiting = 1;
        Open("Prefabs/MysteryGift");
        Step(1);
        App.Stage.Clear();
        Assert.Equal(1, Gates.GiftsWaiting);
        Assert.Equal(0, GameConstan.GetGem());
    }

    /// <summary>The levels that came with it stand there already.</summary>
    [Fact]
    public void AGiftThatWaitedMovesNoMap()
    {
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(76);
        Gates.Open(Gates.Due(1)!);
        Scenes.Open(GameConstan.id_map1);
        Step(4);
        var offset = ManageLevel.Instance!.Offset;
        MysteryGift.Instance!.Close();
        Step(8);
        Assert.Equal((null, offset), (UIPopup.InFront, ManageLevel.Instance.Offset));
    }

    /// <summary>An empty window would come again and again.</summary>
    [Fact]
    public void ParcelsDontComeWhileTheirTableIsSwitchedOff()
    {
        MapOffers.AreOff = true;
        MoreTutorialBase.SkipAll();
        WorldMapScene.PlayedUpTo(20);
        Gates.GiftsWaiting = 1;
        foreach (var row in Table.GiftboxLandmark.Value) row.Quantity = 0;
        Scenes.Open(GameConstan.id_map1);
        Step(6);
        Assert.Null(MysteryGift.Instance);
    }
}
