/*
 * Ends the construction of buildings and enclosures in the park the player is in. Each command
 * finds its site and passes it to Open when the time is over, to Buy for a price or to Shorten for
 * a video. All three end in Finish, though Shorten only if hardly any time is left. A
 * CompletionTime of null means finished, here and in the condition ConstructionFinished.
 */
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Videos;

namespace Halvorn.Fennic.Server.Features.Construction;

/// <summary>Finishes buildings and enclosures: when their time is over, for a price, or sooner for a video.</summary>
internal sealed class Constructions(Payments payments, GameConstants constants, VideoRewards videos) : IFeature
{
    [Command] public void FinishBuilding(Player player, string instanceId) => Open(player, player.Park.BuildingWith(instanceId));

    [Command] public void FinishEnclosure(Player player, string instanceId) => Open(player, player.Park.EnclosureWith(instanceId));

    /// <summary>
    /// The last argument picks the buy option, so buildings and enclosures can differ in price and
    /// currency.
    /// </summary>
    [Command]
    public void AccelerateBuilding(Player player, string instanceId) => Buy(player, player.Park.BuildingWith(instanceId), "Building");

    [Command]
    public void AccelerateEnclosure(Player player, string instanceId) => Buy(player, player.Park.EnclosureWith(instanceId), "Enclosure");

    [Command]
    public void AccelerateBuildingConstructionTime(Player player, string instanceId, string videoHash, long timestamp) =>
        Shorten(player, player.Park.BuildingWith(instanceId), videoHash, timestamp);

    [Command]
    public void AccelerateEnclosureConstructionTime(Player player, string instanceId, string videoHash, long timestamp) =>
        Shorten(player, player.Park.EnclosureWith(instanceId), videoHash, timestamp);

    private static void Open(Player player, IConstruction site)
    {
        // What was never a building site may be counted once, for the condition that waits for it to be finished.
        var uncounted = site.CompletionTime is null && player.Read<PlayerStatistics>()[Counters.Finished(site.TemplateId)] == 0;
        // For an uncounted site DueOf isn't asked at all, as it would refuse the missing time. A
        // finished site that was counted before is refused by DueOf.
        if (!uncounted && !player.HasCome(DueOf(site))) throw new Refusal("It is still being built.");

        Finish(player, site);
    }

    private void Buy(Player player, IConstruction site, string kind)
    {
        var hour = payments.GetBuyOption(BuildTimes.BuyOption(kind));
        // Payment comes before Finish, so a refused payment leaves the site as it was. A site that
        // is finished already is refused by SecondsLeft before anything is taken.
        payments.Take(player, new BalancePrice(BuildTimes.PriceToFinish(hour.Amount, SecondsLeft(player, site)), hour.Currency));
        Finish(player, site);
    }

    private void Shorten(Player player, IConstruction site, string videoHash, long timestamp)
    {
        videos.Count(player, videoHash, timestamp);
        // Moves the due time instead of storing a bonus: with 30 minutes in the constant, a site
        // due at 14:00 is due at 13:30.
        site.CompletionTime = DueOf(site) - TimeSpan.FromMinutes(constants[BuildTimes.VideoMinutes]);
        // With less than a whole second left it is finished at once. Otherwise the earlier time
        // stays, and a later command has to finish it.
        if (SecondsLeft(player, site) < 1) Finish(player, site);
    }

    /// <summary>
    /// Clears the time and raises the statistics together, so that the building and the conditions
    /// about it agree.
    /// </summary>
    private static void Finish(Player player, IConstruction site)
    {
        site.CompletionTime = null;
        player.Get<PlayerStatistics>().Raise(Tallies.ConstructionFinished(site.TemplateId));
    }

    /// <summary>
    /// Both times are cut to whole seconds before subtracting. The result is 0 or negative once the
    /// site is due.
    /// </summary>
    private static long SecondsLeft(Player player, IConstruction site) => DueOf(site).ToUnixTimeSeconds() - player.Now.ToUnixTimeSeconds();

    /// <summary>
    /// Also serves as the check that a site is still under construction.
    /// </summary>
    private static DateTimeOffset DueOf(IConstruction site) => site.CompletionTime ?? throw new Refusal("It is finished already.");
}
