namespace Halvorn.ResourceSystem;

/// <summary>Loads packages and hands out their assets.</summary>
public interface IResourcePackageManager
{
    event PackageRequested? PackageRequested;
    event PackageLoaded? PackageLoaded;

    ResourceManifest Manifest { get; }

    /// <summary>Null when the package has no such asset.</summary>
    T? GetAsset<T>(string packageName, string resourceName) where T : class;

    /// <summary>All assets of a type, or those that meet a condition.</summary>
    IEnumerable<T> GetAssets<T>(string packageName, Predicate<T>? where = null) where T : class;
}
