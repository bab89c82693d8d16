using Marvet.Data;

namespace Marvet.Cache;

/// <summary>The index of a cache, as it is stored beside the files.</summary>
public sealed class CacheWrapper
{
    /// <summary>Each file with the address that it came from.</summary>
    public List<StringObjectPair<CacheEntity>> CachedFiles { get; set; } = [];
}
