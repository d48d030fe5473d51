using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Zestova.GameServer.Players;

/// <summary>
/// Who is who. A device's random id is its password, a social account's token is another; of both only the SHA-256 is kept,
/// and neither is ever in a reply, a push or the log.
/// </summary>
internal static partial class Accounts
{
    /// <summary>Numbers up to here are kept for simulated players.</summary>
    public const int LastSimulated = 1000;

    public static readonly Operation[] Operations =
    [
        new("user_login_by_device_id", ByDevice, Asker.Anybody),
        new("user_login_by_cloud_username", BySocialId, Asker.Anybody),
    ];

    /// <summary>As whom the device that asks is logged in; 0 when it has no account here.</summary>
    public static int Player(Turn turn, Form form) => turn.Value<int>("SELECT player_id FROM device WHERE key = $1", Hash(form.Find("device_id") ?? ""));

    private static object ByDevice(Turn turn, Form form)
    {
        var own = OwnPlayer(turn, form);
        LogIn(turn, form, own);
        return Record(turn, form);
    }

    private static object BySocialId(Turn turn, Form form)
    {
        var (socialId, key) = (form.Text("username"), Hash(form.Text("token")));
        if (!SocialId().IsMatch(socialId)) throw Form.Bad("username");

        var own = OwnPlayer(turn, form);
        var player = turn.Value<int>("SELECT id FROM player WHERE social_id = $1", socialId);
        var isNew = player == 0;
        // Until 24 December 2026 games didn't say whose the account is, and forgot the mark of their save before they asked.
        var isFormerGame = form.Find("is_guest") is null;
        // A sign-in code that was typed with a slip in it.
        if (isNew && form.Find("must_exist") == "1") throw new Refusal(Why.NoSuchThing, "no such account");
        if (isNew)
        {
            // The device's own player takes the social id, also in place of one whose code the device has lost.
            var isOwn = isFormerGame ? turn.Value<string>("SELECT social_id FROM player WHERE id = $1", own) is null : form.Find("is_guest") == "0";
            player = isOwn ? own : Create(turn, form);
            turn.Run("UPDATE player SET social_id = $1, social_key = $2, avatar_url = $3 WHERE id = $4",
                socialId, key, Profiles.PictureAddress(turn, form.Find("avatar_url")), player);
            if (Clean.Text(form.Find("fullname") ?? "", Profiles.MostName) is { Length: > 0 } name)
            {
                turn.Run("UPDATE player SET name = $1 WHERE id = $2", name, player);
            }
        }
        else if (!CryptographicOperations.FixedTimeEquals(key, turn.Value<byte[]>("SELECT social_key FROM player WHERE id = $1", player)))
        {
            throw new Refusal(Why.UnknownPlayer, "the sign-in code is wrong");
        }
        LogIn(turn, form, player);
        return Record(turn, form, isNew, ownsSave: isFormerGame && isNew && player == own);
    }

    /// <summary>The player that this device has made, now or long ago.</summary>
    private static int OwnPlayer(Turn turn, Form form)
    {
        var deviceId = form.Find("device_id") ?? "";
        if (!DeviceId().IsMatch(deviceId)) throw new Refusal(Why.BadForm, "device_id", new { NeedCreateNewDevice = 1 });

        var key = Hash(deviceId);
        var own = turn.Value<int>("SELECT own_id FROM device WHERE key = $1", key);
        if (own != 0) return own;
        own = Create(turn, form);
        turn.Run("INSERT INTO device(key, own_id, player_id, seen_at) VALUES ($1, $2, $2, $now)", key, own);
        return own;
    }

    private static int Create(Turn turn, Form form)
    {
        if (turn.Visitor is { } address)
        {
            if (!turn.World.NewAccounts.Allows(address)) throw new TooManyRequests();
            turn.Undone += () => turn.World.NewAccounts.TakeBack(address);
        }
        var about = Json.Read(form.Find("client_info"));
        var id = Math.Max(turn.Value<int>("SELECT max(id) FROM player"), LastSimulated) + 1;
        turn.Run("INSERT INTO player(id, name, country, ref_code, start_version, made_at, seen_at) VALUES ($1, $2, $3, $4, $5, $now, $now)",
            id, $"Chef{id}", Countries.Known(Form.Member(about, "country")), RefCode(turn, id), Version(about));
        Mails.Welcome(turn, id);
        return id;
    }

    private static void LogIn(Turn turn, Form form, int player)
    {
        var about = Json.Read(form.Find("client_info"));
        turn.Me = player;
        turn.Run("UPDATE device SET player_id = $1, version = $2, seen_at = $now WHERE key = $3", player, Version(about), Hash(form.Text("device_id")));
        SocialNetwork.CatchUp(turn, player);
        turn.Run("UPDATE player SET seen_at = $now WHERE id = $1", player);
        if (Form.Member(about, "country") is not { Length: > 0 } country) return;
        turn.Run("UPDATE player SET country = $1 WHERE id = $2", Countries.Known(country), player);
        Settlers.Settle(turn, Countries.Known(country));
    }

    private static object Record(Turn turn, Form form, bool isFirstSocialLogin = false, bool ownsSave = false)
    {
        var basics = Json.Read(form.Find("basic_info"));
        var save = Saves.Compare(turn, Form.Member(basics, "last_time_sync") ?? "", Form.Member(basics, "known") ?? "", ownsSave);
        return turn.Row("SELECT name, avatar_id, avatar_url, avatar_frame, ref_code, start_version, chosen_at FROM player WHERE id = $1", row => new
        {
            UserId = turn.Me,
            Fullname = row.GetString(0),
            AllData = save.Data,
            NeedPull = save.Pull ? 1 : 0,
            NeedForcePush = save.Push ? 1 : 0,
            ShowChoicePopup = 0,
            SyncLastTime = save.Mark,
            NeedCreateNewDevice = 0,
            IsFirstLoginCloud = isFirstSocialLogin ? 1 : 0,
            ReloginCloudAsNew = 0,
            AvatarId = row.GetInt32(1),
            AvatarUrl = row.GetString(2),
            AvatarFrame = row.GetInt32(3),
            ServerTime = Times.Text(turn.Now),
            RefCode = row.GetString(4),
            StartVersion = row.GetString(5),
            // Only for games that ask for it.
            ChosenAt = form.Find("chosen_at") is null ? null : (long?)row.GetInt64(6),
        }, turn.Me)!;
    }

    private static string Version(JsonElement about) => Clean.Text(Form.Member(about, "app_version") ?? "", 16);

    private static string RefCode(Turn turn, int player)
    {
        // Without letters that look like others.
        const string letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
        return string.Concat(Enumerable.Range(0, 8).Select(place => letters[turn.Dice.Between(0, letters.Length, player, place)]));
    }

    private static byte[] Hash(string secret) => SHA256.HashData(Encoding.UTF8.GetBytes(secret));

    [GeneratedRegex(@"\A[A-Za-z0-9-]{32,64}\z")]
    private static partial Regex DeviceId();

    [GeneratedRegex(@"\A[A-Za-z0-9._-]{1,64}\z")]
    private static partial Regex SocialId();
}
