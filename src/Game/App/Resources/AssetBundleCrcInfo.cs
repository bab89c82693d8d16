namespace Halvorn.Fennic.App.Resources;

/// <summary>The version of a pack that the content server has at present: the digest of what is in it.</summary>
public readonly record struct AssetBundleCrcInfo(string Name, string Hash);
