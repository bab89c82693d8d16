using Newtonsoft.Json;

namespace Marvet.Cache;

/// <summary>The index of a cache, as it is stored beside the files.</summary>
public sealed class CacheWrapper
{
    [JsonProperty(NullValueHandling = NullValueHandling.Ignore)]
    public List<UrlEntityPair> CachedFiles { get; set; } = [];
}
