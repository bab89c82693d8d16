using Halvorn.Engine.Scene;
using Marvet.Data;

namespace Marvet.Caching.Expiration;

/// <summary>Holds until a moment, in universal time.</summary>
public sealed record TtlCacheExpiration(UnixTimestamp Expiration) : ICacheExpiration
{
    [Newtonsoft.Json.JsonIgnore]
    public bool IsExpired => World.Current.Clock.UtcNow > (DateTime)Expiration;
}
