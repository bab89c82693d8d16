using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Assets;

/// <summary>Downloads bundles and keeps them on this machine, each by its name and version.</summary>
public sealed class Bundles
{
    private readonly Http http = World.Current.System<Http>();
    private readonly string folder = Path.Combine(World.Current.System<Folders>().Cache, "Bundles");

    /// <summary>Opens a bundle, and downloads it before if it isn't here.</summary>
    /// <param name="version">The digest of its content. What doesn't match it is not opened.</param>
    public BundleLoad Load(string address, string name, string version)
    {
        var (load, file) = (new BundleLoad(), FileOf(name, version));
        if (File.Exists(file))
        {
            if (Open(load, File.ReadAllBytes(file), version)) return load;
            Log.Warning($"The stored bundle {name} is damaged and fetched again.");
            load.Error = null;
        }
        http.Send(new HttpCall(address)).OnDone(call =>
        {
            if (call.Error is not null) (load.Error, load.Unreachable) = (call.Error, call.Unreachable);
            else if (Open(load, call.Bytes, version)) Store(file, call.Bytes);
            load.Complete();
        });
        return load;
    }

    /// <summary>Deletes all other versions of a bundle.</summary>
    public void KeepOnly(string name, string version)
    {
        var kept = FileOf(name, version);
        if (!Directory.Exists(Path.GetDirectoryName(kept))) return;
        foreach (var file in Directory.EnumerateFiles(Path.GetDirectoryName(kept)!))
            if (file != kept) File.Delete(file);
    }

    private static bool Open(BundleLoad load, byte[] archive, string version)
    {
        Bundle? bundle = null;
        try
        {
            bundle = new Bundle(archive);
            if (bundle.Digest != version.ToLowerInvariant()) throw new InvalidDataException("It is not the version that was asked for.");
            load.Bundle = bundle;
            return true;
        }
        catch (InvalidDataException error)
        {
            bundle?.Dispose();
            load.Error = error.Message;
            return false;
        }
    }

    private static void Store(string file, byte[] archive)
    {
        try { SafeFile.Write(file, archive); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A bundle could not be stored: {error.Message}");
        }
    }

    /// <summary>Names and versions come from outside; in a path they are one plain word each.</summary>
    private string FileOf(string name, string version) => Path.Combine(
        folder, $"{Uri.EscapeDataString(name)}.bundle", $"{Uri.EscapeDataString(version)}.zip");
}
