using Halvorn.Engine.Assets;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>Photographs of earlier runs: taking one takes many frames, and a page of the shop wants eight.</summary>
internal sealed class KeptPhotographs(Folders folders)
{
    private readonly Lazy<MadeFolder> made = new(() => new(Path.Combine(folders.Shared ?? folders.Cache, "Photographs"), Version));

    /// <summary>Other models, or another way to build or draw them, want other pictures.</summary>
    private static string Version => BuiltIn.Version("models")[..16] + BuiltIn.Version("manifests")[..16]
        + $"-{typeof(World).Module.ModuleVersionId:N}-{typeof(KeptPhotographs).Module.ModuleVersionId:N}";

    /// <returns>None if it has to be taken.</returns>
    public Task<Sprite?> Read(string icon) => Chores.Run(() => made.Value.Read(FileOf(icon), file =>
    {
        // With the seal behind the picture, which ends by itself.
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return Sprite.Read(icon, bytes, decode: false) ?? throw new InvalidDataException("It is no picture.");
    }));

    /// <returns>The same picture in less memory.</returns>
    public Task<Sprite> Keep(Sprite photograph) => Chores.Run(() =>
    {
        var bytes = photograph.Write();
        made.Value.Write(FileOf(photograph.Name), file => file.Write(bytes));
        return Sprite.Read(photograph.Name, bytes, decode: false)!;
    });

    /// <summary>Names may come from outside, and lead to no other folder.</summary>
    private static string FileOf(string icon) => $"{Path.GetFileName(icon)}.png";
}
