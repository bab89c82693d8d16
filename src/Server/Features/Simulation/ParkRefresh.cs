/*
 * Brings the player's current park up to date and collects the news of the features.
 * UpdateParkSimulation turns the time since the last update into seconds and lets Advance apply
 * them to litter, ticket offices and stores. It then moves the park's clock on and asks the
 * features, which therefore see the park as it is afterwards. StaffWork takes part only if the
 * player was away.
 */
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Rules.TicketOffice;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Popularity;
using Halvorn.Fennic.Server.Features.TicketOffice;

namespace Halvorn.Fennic.Server.Features.Simulation;

/// <summary>
/// Reckons each minute what happened in the player's park since it was last looked at, as the client does on its side, and tells the news
/// of all features. The figures that the client sends about it are not needed.
/// </summary>
internal sealed class ParkRefresh(
    FeatureIndex features, GameConstants constants, VisitorCapacity capacity, StaffWork staff, BuildingKind buildings) : IFeature
{
    [Command]
    public object UpdateParkSimulation(Player player, bool justEntered = false)
    {
        var park = player.ParkOf(player.Get<OwnParks>().Current) ?? throw new Refusal("The player has no park.");
        var (before, now) = (park.State.LastSimUpdate.ToUnixTimeSeconds(), player.Now.ToUnixTimeSeconds());
        var seconds = Absence.Seconds(now - before);
        // Two calls within the same second leave nothing to reckon, so the park stays as it is,
        // but the news is still told.
        if (seconds > 0) Advance(player, park, seconds, justEntered);
        (park.State.LastSimUpdate, park.State.LastSimTick) = (DateTimeOffset.FromUnixTimeSeconds(Absence.ReckonedUntil(before, now)), 0);
        // Features with nothing to tell return null and are left out of the reply.
        return features.Refresh
            .Select(news => (news.Key, Value: news.Value.Invoke(null, player: player)))
            .Where(news => news.Value is not null)
            .ToDictionary(news => news.Key, news => news.Value);
    }

    private void Advance(Player player, Park park, int seconds, bool justEntered)
    {
        // One figure for visitors serves the whole span, for litter, admission and shopping alike.
        var visitors = capacity.Of(park);
        var rate = (float)constants[Litter.Rate];
        var litter = Litter.Dropped(rate, seconds, visitors);
        // After an absence the staff gets the full litter and what it handled is subtracted.
        // Otherwise the staff does nothing here, and the amount dropped is replaced by that of a
        // minute, the one place where justEntered matters.
        if (Absence.WasAway(seconds)) litter -= staff.Work(player, park, seconds, visitors, litter);
        else litter = Litter.OfMinute(rate, visitors, justEntered);
        var limit = Litter.Limit(park.State.Type, (float)constants[Litter.Most]);
        park.State.PendingWaste = Litter.Grown(park.State.PendingWaste, litter, limit);

        // OfType skips the buildings without a ticket office, whose info is null.
        foreach (var office in park.Buildings.Select(building => building.TicketOfficeInfo).OfType<Till>())
            office.Money += Admission.Taken(constants[Admission.Rate] * seconds * visitors, office.Money, office.MaxMoney);
        // Buildings that are no stores drop out here. The same list serves each type of wish, so
        // money that one type leaves in a till is there for the next.
        var stores = park.Buildings.Select(buildings.AsStore).OfType<IStore>().ToList();
        foreach (var type in Enum.GetValues<StoreType>())
            park.State.Wishes[type] =
                Shopping.Advance((float)park.State.Wishes[type], type, seconds, visitors, name => constants[name], stores);
    }
}
