namespace Zestova.Game.Social;

/// <summary>Pictures of players and stickers.</summary>
public static class SocialResouces
{
    /// <summary>A player's picture in its frame.</summary>
    public static Avatar GetMemberAvatar(int player, int avatar, string url, int frame, float size)
    {
        // Pictures that have to be won are taken on trust for others, and checked for the player.
        // The server isn't told: a newer save, in which he has won it, may be on its way here.
        if (player == DataLoginUtils.SyncUserId && !GameSetting.OwnsAvatar(avatar)) avatar = 1;
        return new Avatar(new ChangeProfileParam(avatar, url, $"{player}", frame), size);
    }

    /// <summary>How many stickers a category has, from 1 to 4.</summary>
    public static int Stickers(int category) => category switch { 1 or 2 or 3 => 8, 4 => 3, _ => 0 };

    /// <summary>A sticker's picture; null when there is no such sticker.</summary>
    public static string? GetStickerSprite(int category, int sticker) =>
        sticker > 0 && sticker <= Stickers(category) ? $"social/sticker-{category}-{sticker}" : null;
}
