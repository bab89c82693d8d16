using Marvet.Data;

namespace Marvet.Cache;

/// <summary>A file of a cache with the address that it came from.</summary>
public sealed class UrlEntityPair : StringObjectPair<CacheEntity>;
