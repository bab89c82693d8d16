using Halvorn.Engine.Logging;

namespace Halvorn.Engine.Device;

/// <summary>
/// Keeps what takes long to make for the next start. Another version of the program may make it in another way, so each has a folder of its
/// own, which goes when nobody has started that version for long. Any thread may use it.
/// </summary>
public sealed class MadeFolder
{
    private static readonly TimeSpan Forgotten = TimeSpan.FromDays(14);

    private readonly string folder;

    /// <param name="all">The folder for all versions.</param>
    public MadeFolder(string all, string version)
    {
        folder = Path.Combine(all, version);
        Task.Run(() => Tidy(all));
    }

    /// <returns>None if it has to be made.</returns>
    public T? Read<T>(string name, Func<FileStream, T> read) where T : class
    {
        var file = Path.Combine(folder, name);
        if (!File.Exists(file)) return null;
        try
        {
            using var content = SealedFile.Open(file);
            return read(content);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"\"{name}\" is made anew: {error.Message}");
            return null;
        }
    }

    public void Write(string name, Action<Stream> write)
    {
        try { SealedFile.Write(Path.Combine(folder, name), write); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{name}\" can't be kept: {error.Message}");
        }
    }

    private void Tidy(string all)
    {
        try
        {
            if (!Directory.Exists(all)) return;
            foreach (var version in Directory.GetDirectories(all))
                if (version != folder && DateTime.UtcNow - Directory.GetLastWriteTimeUtc(version) > Forgotten)
                    Directory.Delete(version, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"What older versions have made stays where it is: {error.Message}");
        }
    }
}
