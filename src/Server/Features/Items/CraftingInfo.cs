namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>The dust that a piece gives when it is milled, and what a missing piece costs.</summary>
internal sealed record CraftingInfo(int RequiredDust, int DustGain, bool IsCraftable = true);
