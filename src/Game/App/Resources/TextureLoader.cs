using System.Collections;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Cache;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Fetches pictures from anywhere, such as those of the news, and keeps them on the disk for the next start.</summary>
public sealed class TextureLoader : Component
{
    public static TextureLoader? Instance { get; private set; }

    /// <param name="url">The picture's whole address.</param>
    /// <param name="onComplete">Gets the picture, or none if it can't be had.</param>
    public void GetTexture(string url, Action<Sprite?> onComplete) => StartRoutine(Load(url, onComplete));

    protected override void OnCreate() => Instance = this;

    protected override void OnDestroy() => Instance = null;

    private IEnumerator Load(string url, Action<Sprite?> onComplete)
    {
        var kept = DBCache.Instance?.Fetch<SerializedTextureObject>(GenericCacheTables.TEXTURES, url);
        var picture = kept is null ? null : Sprite.Read(url, kept.Data);
        if (picture is null)
        {
            var call = World.System<Http>().Send(new HttpCall(url));
            yield return Wait.Until(() => call.Done);
            picture = call.Error is null ? Sprite.Read(url, call.Bytes) : null;
            if (picture is not null)
            {
                DBCache.Instance?.Insert(GenericCacheTables.TEXTURES, new SerializedTextureObject(call.Bytes), url);
                DBCache.Instance?.WriteCache();
            }
        }
        onComplete(picture);
    }
}
