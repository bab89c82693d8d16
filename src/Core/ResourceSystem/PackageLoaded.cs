namespace Halvorn.ResourceSystem;

/// <summary>The assets of a package are there.</summary>
public delegate void PackageLoaded(IResourcePackageManager manager, string packageName);
