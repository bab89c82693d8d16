using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Which rows of rewards a player has opened in his season.</summary>
internal sealed class SeasonTiers(SeasonProgress progress) : IFeature
{
    /// <param name="level">Of the season, from which on a row can be had.</param>
    public bool MayHave(Player player, int level) =>
        player.Get<Season>() is { Id: not "" } season && season.End > player.Now && progress.LevelOf(season) >= level;

    /// <param name="tier">"premium" or "vip".</param>
    public void Open(Player player, string tier) => player.Get<Season>().Tiers.Add(Enum.Parse<SeasonPassType>(tier, ignoreCase: true));
}
