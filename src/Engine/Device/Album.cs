using System.Globalization;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Engine.Device;

/// <summary>Gives the player pictures to keep and to show to others, as files among his own.</summary>
public sealed class Album
{
    private readonly World world = World.Current;

    /// <summary>A folder of the game among the player's pictures.</summary>
    public string Folder { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), Product.Name);

    /// <returns>The new file.</returns>
    /// <exception cref="UnauthorizedAccessException">The player's pictures are closed to the game.</exception>
    /// <exception cref="IOException">The disk is full, or something else is in the way.</exception>
    public string Save(SKBitmap picture)
    {
        var now = world.Clock.Source.GetLocalNow().ToString("yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
        var file = Path.Combine(Folder, $"{now}.png");
        for (var number = 2; File.Exists(file); number++) file = Path.Combine(Folder, $"{now} ({number}).png");
        using var pixels = picture.PeekPixels();
        // The game stands still meanwhile, and packing harder takes several times as long.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 2))!;
        SafeFile.Write(file, data.AsSpan());
        return file;
    }
}
