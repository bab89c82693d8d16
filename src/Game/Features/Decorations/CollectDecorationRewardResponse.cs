using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>When a decoration has its next reward.</summary>
public sealed record CollectDecorationRewardResponse(EpochTime? next_charge_time);
