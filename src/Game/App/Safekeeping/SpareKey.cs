using System.Text;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Safekeeping;

/// <summary>
/// The spare key to the player's account. It lies in the folder of his own server, so that whoever still has the zoo can open it,
/// whatever has become of the other files.
/// </summary>
internal sealed class SpareKey
{
    private const int Length = 128;

    private readonly string file = Path.Combine(World.Current.System<Folders>().Data, FennicGame.ServerFolder, "device.key");

    public SpareKey()
    {
        try { Kept = File.ReadAllText(file) is var text && IsWhole(text) ? text : null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>None if it is missing or damaged.</summary>
    public string? Kept { get; private set; }

    public static bool IsWhole(string key) => key.Length == Length && key.All(char.IsAsciiHexDigit);

    public void Keep(string key)
    {
        if (Kept == key) return;
        Kept = key;
        try { SafeFile.Write(file, Encoding.ASCII.GetBytes(key), secret: true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The spare key could not be stored: {error.Message}");
        }
    }
}
