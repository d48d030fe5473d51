using System.Collections;

namespace Zestova.Game.Kit;

/// <summary>Other players' pictures: each is fetched once and kept.</summary>
public sealed class Photos : Singleton<Photos>
{
    private readonly Dictionary<string, byte[]> dictUserProfileAvatars = [];

    /// <summary>Shows a player's picture. It is fetched once and kept.</summary>
    public void LoadFaceBookOrGoogleAvatar(string avatarUrl, Photo AvarFBPreview)
    {
        var key = IOUtils.Md5Sum(avatarUrl);
        var bytes = dictUserProfileAvatars.GetValueOrDefault(key) ?? IOUtils.LoadCache(Path.Combine(IOUtils.USER_PROFILE_AVATAR, key + ".jpg"));
        if (bytes is not null && AvarFBPreview.Show(bytes)) dictUserProfileAvatars[key] = bytes;
        else Run(Fetch(avatarUrl, key, AvarFBPreview));
    }

    private IEnumerator Fetch(string address, string key, Photo shown)
    {
        var request = WebRequest.Get(address);
        yield return request;
        if (!request.IsSuccess || request.Bytes.Length == 0) yield break;
        if (!shown.IsDestroyed && !shown.Show(request.Bytes)) yield break;
        dictUserProfileAvatars[key] = request.Bytes;
        IOUtils.SaveCache(IOUtils.USER_PROFILE_AVATAR, key + ".jpg", request.Bytes);
    }
}
