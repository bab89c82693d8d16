namespace Marvet.Caching;

/// <summary>Remembers answers.</summary>
public interface ICache<TKey, TValue>
{
    /// <summary>Writes what it remembers, for the next start.</summary>
    void Flush();
}
