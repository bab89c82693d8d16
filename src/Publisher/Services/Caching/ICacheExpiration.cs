namespace Marvet.Caching;

/// <summary>How long an answer holds.</summary>
public interface ICacheExpiration
{
    bool IsExpired { get; }
}
