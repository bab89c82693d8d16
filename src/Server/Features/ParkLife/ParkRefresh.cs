/*
 * Brings the current park up to the present and then collects the news of the features.
 * UpdateParkSimulation works out the seconds since LastSimUpdate, and Advance applies them to
 * litter, tills and the visitors' wishes. The features are asked last, so their news is drawn from
 * the park as it is afterwards.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.ParkLife;

/// <summary>
/// Reckons each minute what happened in the player's park since it was last looked at, as the client does on its side, and tells the news
/// of all features. What the client sends about it is not needed.
/// </summary>
internal sealed class ParkRefresh(
    FeatureIndex features, GameConstants constants, VisitorCapacity capacity, StaffWork staff, BuildingKind buildings) : IFeature
{
    [Command]
    public object UpdateParkSimulation(Player player)
    {
        var park = player.ParkOf(player.Get<OwnParks>().Current) ?? throw new Refusal("The player has no park.");
        var (before, now) = (park.State.LastSimUpdate.ToUnixTimeSeconds(), player.Now.ToUnixTimeSeconds());
        var seconds = Absence.Seconds(now - before);
        // Without elapsed seconds the park stays as it is, but the news is still collected.
        if (seconds > 0) Advance(player, park, seconds);
        (park.State.LastSimUpdate, park.State.LastSimTick) = (DateTimeOffset.FromUnixTimeSeconds(Absence.ReckonedUntil(before, now)), 0);
        return features.Refresh
            .Select(news => (news.Key, Value: news.Value.Invoke(null, player: player)))
            .Where(news => news.Value is not null)
            .ToDictionary(news => news.Key, news => news.Value);
    }

    private void Advance(Player player, Park park, int seconds)
    {
        var visitors = capacity.Of(park);
        var away = Absence.WasAway(seconds);
        var litter = Litter.Dropped((float)constants["waste_per_minute_per_visitor"], seconds, visitors);
        // Staff work only in an absence, and what they remove is subtracted. Otherwise one
        // minute's litter is counted whatever the seconds: a rate of 0.5 with 40 visitors gives
        // 20.
        if (away) litter -= staff.Work(player, park, seconds, visitors, litter);
        else litter = (int)(constants["waste_per_minute_per_visitor"] * visitors);
        // A rehab park gathers no litter on its paths. Staff who remove more than was dropped do
        // not reduce the older litter, as a negative rest counts as 0.
        if (park.State.Type != ParkType.Rehab)
            park.State.PendingWaste = Math.Min(
                park.State.PendingWaste + Math.Max(0, litter), constants["spawned_waste_limit"] * Litter.Piece);

        // Buildings without a ticket office give null here, which OfType skips.
        foreach (var office in park.Buildings.Select(building => building.TicketOfficeInfo).OfType<Till>())
            office.Money += Admission.Taken(constants[Admission.Rate] * seconds * visitors, office.Money, office.MaxMoney);
        var stores = park.Buildings.Select(buildings.AsStore).OfType<IStore>().ToList();
        foreach (var type in Enum.GetValues<StoreType>())
            park.State.Wishes[type] =
                Shopping.Advance((float)park.State.Wishes[type], type, seconds, visitors, name => (float)constants[name], stores);
    }
}
