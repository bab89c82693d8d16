namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>One of the many who live in town.</summary>
/// <param name="Theme">What his park is like.</param>
internal sealed record Townsman(string Id, string Name, int Level, string Theme);
