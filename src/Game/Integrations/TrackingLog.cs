using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations;

/// <summary>A file in the player's data folder with all that services would tell others about him. Nothing of it is sent.</summary>
public sealed class TrackingLog
{
    public const string FileName = "tracking.log";

    private const int LargestFile = 1 << 20;

    private readonly string file = Path.Combine(World.Current.System<Folders>().Data, FileName);

    /// <summary>Adds a line.</summary>
    /// <param name="service">Who would send it.</param>
    public void Write(string service, string what, object? details = null)
    {
        var line = JsonConvert.SerializeObject(new { time = World.Current.Clock.UtcNow, service, what, details });
        try
        {
            if (new FileInfo(file) is { Exists: true, Length: > LargestFile }) File.Delete(file);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.AppendAllLines(file, [line]);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName} could not be written: {error.Message}");
        }
    }
}
