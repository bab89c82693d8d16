namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>A player whom the server has made up.</summary>
/// <param name="Theme">What his park is like.</param>
/// <param name="GreetingEn">What he writes first to a new friend.</param>
internal sealed record Neighbour(string Name, int Level, string Theme, string GreetingEn, string GreetingDe, string Gender);
