namespace Halvorn.Fennic.App.Cache;

/// <summary>A value that waits to be written.</summary>
internal sealed record CacheEntry(string Table, string Identifier, object Content);
