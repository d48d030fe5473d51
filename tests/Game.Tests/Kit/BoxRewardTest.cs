namespace Zestova.Game.Tests.Kit;

public sealed class BoxRewardTest : GameTest
{
    private Story? story;

    /// <summary>When the player taps, and what he reads and hears of five gems, 70 coins, three cupcakes and half an hour of lives.</summary>
    public static TheoryData<float[], string> Boxes => new()
    {
        {
            [4], """
            0.25 "Rewards" "100" "10" "5" "Full" show-iap
            0.75 "box-1"
            1.00 snd_BtnNormal
            1.75 "70" "x3" "5" -"box-1" Magic
            2.00 "30 min"
            2.50 "Tap to continue"
            tap
            4.25 "11" -"Rewards" -"70" -"x3" -"30 min" -"Tap to continue" -"5" snd_CoinClick snd_DiamondAdd
            4.50 "12" "117" "29:55" -"100" -"10" -"5" -"Full" snd_CoinRun snd_DiamondGain
            4.75 "14" "161" "14" -"12" -"117" -"11" snd_DiamondGain
            closed
            5.00 "170" "15" "29:54" "Rewards" "OK" -"14" -"161" -"14" -"29:55" show-iap
            5.50 "box-1"
            5.75 snd_BtnNormal
            6.00 "29:53" -"29:54"
            6.50 "x1" Magic
            6.75 -"box-1"
            7.00 "29:52" "Tap to continue" -"29:53"
            """
        },
        {
            [0.2f, 0.3f], """
            tap
            0.25 "Rewards" "100" "10" "5" "Full" Magic show-iap
            tap
            0.50 "70" "x3" "30 min" "5"
            0.75 "11" -"Rewards" -"70" -"x3" -"30 min" -"5" snd_CoinClick snd_DiamondAdd
            1.00 "109" "11" "29:58" -"100" -"10" -"5" -"Full" snd_CoinRun snd_DiamondGain
            1.25 "13" "157" "14" -"11" -"109" -"11" snd_DiamondGain
            closed
            1.50 "170" "15" "Rewards" "OK" -"13" -"157" -"14" show-iap
            2.00 "29:57" "box-1" -"29:58"
            2.50 snd_BtnNormal
            3.00 "29:56" "x1" -"29:57" Magic
            3.25 -"box-1"
            """
        },
    };

    protected override void Stepped() => story?.Look();

    /// <summary>Another one follows, which says what it is for.</summary>
    [Theory]
    [MemberData(nameof(Boxes))]
    public void ABoxOpensAndAllOfItFliesToItsPlace(float[] taps, string told)
    {
        DataManager.m_DataCurrency.Gems = 10;
        AddCoins(100 - GameConstan.GetCoin());
        Step();
        story = new Story();
        Prize[] prizes = [(REWARD_TYPE.Gems, 5), (REWARD_TYPE.Coins, 70), (REWARD_TYPE.Cupcake, 3), (REWARD_TYPE.HeartIntiny, 30)];
        BoxReward2020.Show(Rewards.Grant(prizes, "test"), () => story.Tell("closed"));
        BoxReward2020.Show([(REWARD_TYPE.DoubleCoins, 1)], from: "OK");
        var passed = 0f;
        foreach (var tap in taps)
        {
            Step(tap - passed);
            passed = tap;
            story.Tell("tap");
            BoxReward2020.Instance!.Close();
        }
        Step(3);
        Assert.True(told == story.ToString(), $"It goes like this now:\n{story}");
    }

    /// <summary>For nothing none opens.</summary>
    [Fact]
    public void WhoeverWaitsForABoxGoesOnAfterIt()
    {
        var closed = 0;
        BoxReward2020.Show([(REWARD_TYPE.Gems, 0)], () => closed++);
        Step();
        Assert.Equal((1, null), (closed, BoxReward2020.Instance));
        for (var box = 0; box < 2; box++) BoxReward2020.Show([(REWARD_TYPE.Gems, 5)], () => closed++);
        Step();
        CloseBoxes(1);
        Assert.Equal(3, closed);
    }

    /// <summary>Whoever was away for long gets much at once.</summary>
    [Fact]
    public void ManyRewardsHaveRoomBesideEachOther()
    {
        BoxReward2020.Show([.. Enumerable.Range(0, 18).Select(static number => new Prize(REWARD_TYPE.Gems, number + 1))]);
        // Before it stands there: it doesn't fall in front of them any more.
        Step(0.2f);
        BoxReward2020.Instance!.Close();
        Step(3);
        Assert.Equal(0, BoxReward2020.Instance.Node.FindFirst<Figure>()!.Parent!.Opacity);
        var places = BoxReward2020.Instance.Node.FindAll<ItemRewardPopup>().Select(static cell => cell.StagePosition).ToList();
        Assert.Equal(18, places.Count);
        Assert.All(places, place =>
        {
            Assert.True(place is { X: > -560 and < 560, Y: > -215 and < 175 }, $"{place}");
            Assert.Single(places, other => Vector2.Distance(place, other) < 95);
        });
    }

    /// <summary>What it lies in may be a figure that never says when it bursts.</summary>
    [Fact]
    public void WhateverItLiesInOpens()
    {
        BoxReward2020.Show([(REWARD_TYPE.Gems, 5)], package: "people/host");
        Step(0.9f);
        var host = BoxReward2020.Instance!.Node.FindFirst<Figure>()!;
        Assert.Equal("host", host.Name);
        Assert.InRange(host.StagePosition.Y, -80, 20);
        Step(2);
        // Stars and coloured paper fly.
        Assert.Contains(EffectController.Instance.ParentEffect.FindAll<Particles>(), static stars => stars.HasLook);
        Assert.Contains(BoxReward2020.Instance.Node.FindAll<Particles>(), static paper => paper.HasLook);
        Assert.Equal(1, BoxReward2020.Instance.Node.FindFirst<ItemRewardPopup>()!.Zoom);
    }
}
