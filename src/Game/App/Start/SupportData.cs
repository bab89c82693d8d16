namespace Halvorn.Fennic.App.Start;

/// <summary>Where players find the support, and the number by which it knows the game.</summary>
public sealed record SupportData(string BaseURL, string Game);
