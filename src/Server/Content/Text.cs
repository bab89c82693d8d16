namespace Halvorn.Fennic.Server.Content;

/// <summary>One text in each language.</summary>
internal sealed record Text(string Key, string En, string De);
