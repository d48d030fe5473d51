namespace Zestova.Game.Settings;

/// <summary>Tells what is new, with half an hour of endless lives to try it. Nothing opens it by itself.</summary>
[Template("Prefabs/WhatNew")]
public sealed class WhatNew : UIPopup
{
    private const int Minutes = 30;

    protected override Node Build()
    {
        if (APIForceAvarID.IsForced) APIServerManager.SendPostAPI(new APIForceAvarID());
        return UpdateNotices.MakeBoard(Texts.Of("What new/Header"), UpdateNotices.News, [(REWARD_TYPE.HeartIntiny, Minutes)], Close);
    }

    protected override void OnClose()
    {
        Rewards.Grant(REWARD_TYPE.HeartIntiny, Minutes, "ThankUpdate");
        UpdateNotices.MarkSeen();
        Closed += UpdateNotices.GoOn;
        HidePopup();
    }
}
