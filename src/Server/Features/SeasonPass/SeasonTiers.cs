using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Which rows of rewards a player has opened in his season.</summary>
internal sealed class SeasonTiers(SeasonProgress progress) : IFeature
{
    /// <param name="tier">"premium" or "vip".</param>
    /// <param name="level">Of the season, from which on it can be had.</param>
    public bool MayHave(Player player, string tier, int level) =>
        player.Get<Season>() is { Id: not "" } season && season.End > player.Now && progress.LevelOf(season) >= level
        && !season.Tiers.Contains(Read(tier));

    /// <inheritdoc cref="MayHave"/>
    public void Open(Player player, string tier) => player.Get<Season>().Tiers.Add(Read(tier));

    private static SeasonPassType Read(string tier) => Enum.Parse<SeasonPassType>(tier, ignoreCase: true);
}
