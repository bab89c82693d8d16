using Halvorn.Engine.Scene;

namespace Marvet.Caching.Expiration;

/// <summary>The ways in which answers run out.</summary>
public static class CacheExpiration
{
    public static TtlCacheExpiration AfterDelay(TimeSpan delay) => new(World.Current.Clock.UtcNow + delay);
}
