namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>The player as the game service of his platform knows him.</summary>
public sealed record PlatformUser(string Name, string Id);
