namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>Products that lie in a pack more often for some days.</summary>
internal sealed record Boost(string Id, string Booster, IReadOnlyList<string> Products, DateTimeOffset Start, DateTimeOffset End);
