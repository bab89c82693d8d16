namespace Halvorn.ResourceSystem;

/// <summary>Somebody needs a package that isn't loaded yet.</summary>
public delegate void PackageRequested(IResourcePackageManager manager, string packageName);
