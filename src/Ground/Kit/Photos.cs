using System.Collections;

namespace Zestova.Game.Kit;

/// <summary>Other players' pictures, kept while there is room. Their addresses come from the server, which may be anybody's.</summary>
public sealed class Photos : Singleton<Photos>
{
    private const int MostBytes = 4_000_000;

    // Of all together, until the game ends. What is beyond it is fetched whenever it is shown.
    private const int MostKept = 50_000_000;

    private readonly Dictionary<string, byte[]> dictUserProfileAvatars = [];
    private readonly Dictionary<string, List<Photo>> awaited = [];

    /// <summary>Shows a player's picture as soon as it has come.</summary>
    public void LoadFaceBookOrGoogleAvatar(string avatarUrl, Photo AvarFBPreview)
    {
        var key = IOUtils.Md5Sum(avatarUrl);
        var bytes = dictUserProfileAvatars.GetValueOrDefault(key) ?? IOUtils.LoadCache(Path.Combine(IOUtils.USER_PROFILE_AVATAR, key + ".jpg"));
        if (bytes is not null && AvarFBPreview.Show(bytes))
        {
            dictUserProfileAvatars[key] = bytes;
        }
        else if (awaited.TryGetValue(key, out var photos))
        {
            photos.Add(AvarFBPreview);
        }
        else if (Uri.TryCreate(avatarUrl, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
        {
            awaited[key] = [AvarFBPreview];
            Run(Fetch(avatarUrl, key));
        }
    }

    private IEnumerator Fetch(string address, string key)
    {
        var request = WebRequest.Get(address);
        yield return Wait.Until(() => request.IsOver || request.Received > MostBytes);
        request.Cancel();
        awaited.Remove(key, out var photos);
        if (!request.IsSuccess || request.Bytes.Length is 0 or > MostBytes) yield break;
        if (photos!.Exists(photo => !photo.IsDestroyed && !photo.Show(request.Bytes))) yield break;
        if (request.Bytes.Length + dictUserProfileAvatars.Values.Sum(static kept => (long)kept.Length) > MostKept) yield break;
        dictUserProfileAvatars[key] = request.Bytes;
        IOUtils.SaveCache(IOUtils.USER_PROFILE_AVATAR, key + ".jpg", request.Bytes);
    }
}
