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
    private readonly IFileProvider? files;
    private readonly Dictionary<string, object> caches = [];

    public PaymentCache(string path) => files = Open(path);

    public IAsyncCache<Unit, List<T>> GetCacheFor<T>(string name)
    {
        if (caches.TryGetValue(name, out var known)) return (IAsyncCache<Unit, List<T>>)known;
        IAsyncCache<Unit, List<T>> cache =
            files is null ? new NullCache<Unit, List<T>>() : new SingleValueCache<Unit, List<T>>(files.GetDirectory(name));
        caches[name] = cache;
        return cache;
    }

    /// <summary>What was asked for before this serves nobody any more.</summary>
    public void Clear()
    {
        caches.Clear();
        files?.RootDirectory.Delete(recursive: true);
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
