namespace Halvorn.ResourceSystem;

/// <summary>Takes packages from a content folder. A package is loaded when it is first asked for something.</summary>
/// <param name="manifest">Says which packages there are.</param>
/// <param name="contentFolder">What their folders stand in.</param>
public sealed class ResourcePackageManager(ResourceManifest manifest, string contentFolder) : IResourcePackageManager
{
    private readonly Dictionary<Type, AssetType> assetTypes = [];
    private readonly Dictionary<string, SortedDictionary<string, string>> packages = [];

    public event PackageRequested? PackageRequested;
    public event PackageLoaded? PackageLoaded;

    public ResourceManifest Manifest => manifest;

    /// <summary>Makes files with one of these endings known as assets of a type.</summary>
    public void AddAssetType<T>(Func<string, T> read, params string[] endings) where T : class =>
        assetTypes[typeof(T)] = new(read, endings);

    public T? GetAsset<T>(string packageName, string resourceName) where T : class =>
        Load(packageName).TryGetValue(resourceName, out var file) && assetTypes[typeof(T)] is var type && type.Has(file)
            ? (T)type.Read(file)
            : null;

    public IEnumerable<T> GetAssets<T>(string packageName, Predicate<T>? where = null) where T : class
    {
        var type = assetTypes[typeof(T)];
        return Load(packageName).Values.Where(type.Has).Select(file => (T)type.Read(file)).Where(asset => where is null || where(asset));
    }

    /// <summary>The files of a package by their paths within it.</summary>
    private SortedDictionary<string, string> Load(string packageName)
    {
        var package = manifest.GetPackageByName(packageName) ?? throw new KeyNotFoundException($"There is no package \"{packageName}\".");
        if (packages.TryGetValue(package.Name, out var files)) return files;
        PackageRequested?.Invoke(this, package.Name);
        var folder = Path.Combine(contentFolder, package.BaseFolder);
        files = new(StringComparer.Ordinal);
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            files.Add(Path.GetRelativePath(folder, file).Replace('\\', '/'), file);
        packages.Add(package.Name, files);
        PackageLoaded?.Invoke(this, package.Name);
        return files;
    }

    private sealed record AssetType(Func<string, object> Read, string[] Endings)
    {
        public bool Has(string file) => Endings.Contains(Path.GetExtension(file));
    }
}
