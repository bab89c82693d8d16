using Halvorn.Engine.Logging;
using Marvet.Caching;
using Marvet.Caching.Single;
using Marvet.Data;
using Marvet.FileProvider;
using Marvet.FileProvider.Cryptography;
using Marvet.FileProvider.Zip;

namespace Marvet.Payment.Caching;

/// <summary>Keeps what the payment server has told in one file. Without the file all goes on, and is fetched in each run.</summary>
public sealed class PaymentCache : IDisposable
{
    private readonly string path;
    private readonly Dictionary<string, object> caches = [];
    private IFileProvider? files;

    public PaymentCache(string path) => (this.path, files) = (path, Open(path));

    public IAsyncCache<Unit, List<T>> GetCacheFor<T>(string name)
    {
        if (caches.TryGetValue(name, out var known)) return (IAsyncCache<Unit, List<T>>)known;
        IAsyncCache<Unit, List<T>> cache =
            files is null ? new NullCache<Unit, List<T>>() : new SingleValueCache<Unit, List<T>>(files.GetDirectory(name));
        caches[name] = cache;
        return cache;
    }

    /// <summary>What was asked for before this serves nobody any more, nor the next run if this one is killed.</summary>
    public void Clear()
    {
        caches.Clear();
        if (files is null) return;
        files.RootDirectory.Delete(recursive: true);
        Dispose();
        files = Open(path);
    }

    /// <summary>Writes the file.</summary>
    public void Dispose()
    {
        try { files?.Dispose(); }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            Log.Warning($"The payment cache could not be written: {failure.Message}");
        }
    }

    private static ChecksumFileProvider? Open(string path)
    {
        var deed = "open";
        try
        {
            try { return Guarded(path); }
            catch (InvalidDataException) { deed = "delete"; }
            File.Delete(path);
            deed = "open";
            return Guarded(path);
        }
        catch (Exception failure)
        {
            Log.Warning($"Failed to {deed} payment cache. Using No-Cache mode\n{failure}");
            return null;
        }
    }

    private static ChecksumFileProvider Guarded(string path) => new(ZipFileProvider.FromPath(path), "SHA1");
}
