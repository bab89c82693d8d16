/*
 * Downloads pictures in a routine and stores them through the base class, which keeps the files
 * and their index. An answer is decoded first, and what gets stored is the picture encoded anew,
 * not the bytes that came.
 */
using System.Collections;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Timing;

namespace Marvet.Cache;

/// <summary>Keeps pictures from the web.</summary>
public class TextureCache : AbstractCache<Sprite>
{
    public override event Action<string, Sprite>? EventFileDownloaded;

    public override string PathToCache => $"{World.System<Folders>().Cache}/Textures/{CacheName}/";

    /// <summary>
    /// The test is case-sensitive and looks at the very end: an address ending in JPG or in jpg?v=2
    /// is written with photo false.
    /// </summary>
    public override void AddToCache(string url, Sprite cacheObject, DateTime? expireDate = null) =>
        AddToCache(url, cacheObject.Write(photo: url.Length > 4 && url.EndsWith("jpg", StringComparison.Ordinal)), expireDate);

    protected override IEnumerator DownloadAndCache(string url, DateTime? expireDate)
    {
        var call = World.System<Http>().Send(new HttpCall(url));
        yield return Wait.Until(() => call.Done);
        // A page that tells of an error is an answer too, but no picture.
        if (call.Status is < 200 or > 299 || ObjectFromBytes(call.Bytes) is not { } picture) yield break;
        AddToCache(url, picture, expireDate);
        EventFileDownloaded?.Invoke(url, picture);
    }

    protected override Sprite? ObjectFromBytes(byte[] bytes) => Sprite.Read("", bytes);
}
