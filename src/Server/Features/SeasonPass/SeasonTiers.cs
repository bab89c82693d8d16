using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>Which rows of rewards a player has opened in his season.</summary>
internal sealed class SeasonTiers(SeasonProgress progress) : IFeature
{
    /// <param name="tier">"premium" or "vip".</param>
    public bool MayHave(Player player, string tier) =>
        player.Get<Season>() is { Id: not "" } season && progress.EndOf(season) > player.Now && !season.Tiers.Contains(Read(tier));

    /// <inheritdoc cref="MayHave"/>
    public void Open(Player player, string tier) => player.Get<Season>().Tiers.Add(Read(tier));

    private static SeasonPassType Read(string tier) => Enum.Parse<SeasonPassType>(tier, ignoreCase: true);
}
