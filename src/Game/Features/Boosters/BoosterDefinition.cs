namespace Halvorn.Fennic.Features.Boosters;

/// <summary>What the chest of a pack looks like.</summary>
/// <param name="OpenEffect">Bursts out of it.</param>
/// <param name="BackgroundEffect">Plays around it while it is closed.</param>
/// <param name="BannerName">The icon behind its name in the shop.</param>
/// <param name="VisibleComponents">The parts of the chest that it has.</param>
public sealed record BoosterDefinition(
    string OpenEffect, string BackgroundEffect, string BannerName, IReadOnlyList<string> VisibleComponents);
