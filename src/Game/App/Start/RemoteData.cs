namespace Halvorn.Fennic.App.Start;

/// <summary>Where the game server is.</summary>
public sealed record RemoteData(string? EndPoint, string? Credentials);
