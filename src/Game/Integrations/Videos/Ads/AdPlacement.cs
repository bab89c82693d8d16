namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>The place in the game for which a reward was earned.</summary>
public sealed record AdPlacement(string Name);
