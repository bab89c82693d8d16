using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A reward of the season that the player has taken.</summary>
public sealed record ClaimedSeasonpassRewards(SeasonPassType Tier, int Level);
