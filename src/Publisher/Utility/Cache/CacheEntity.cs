namespace Marvet.Cache;

/// <summary>What the index of a cache knows about one file.</summary>
public sealed class CacheEntity
{
    /// <summary>In ISO form; empty for never.</summary>
    public string ExpireDate { get; set; } = "";

    /// <summary>The SHA-256 digest of the file.</summary>
    public string Hash { get; set; } = "";

    public string FileName { get; set; } = "";
    public string Url { get; set; } = "";

    /// <summary>Seconds since the beginning of 1970.</summary>
    public int CreationTimestamp { get; set; }
}
