/*
 * Answers the client's calls about parks and keeps OwnParks in step with where the player is.
 * Begin sees to it that a new player has the main park; after that Travel moves him, laying out a
 * park on the first visit and completing it on later ones, and View shapes each park for the
 * reply. Current has to name a park that exists, since Travel starts from it.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Npcs;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Shows players their parks and the parks of others, and lets them travel.</summary>
internal sealed class ParkVisits(
    StartParks start, ParkTemplates templates, ParkPurchases purchases, FirstDay firstDay, Townsfolk townsfolk) : IFeature
{
    /// <summary>Neighbours bring their park with them.</summary>
    [NewPlayer]
    public void Begin(Player player)
    {
        if (player.ParkOf(ParkTemplates.Main) is null) firstDay.Arrange(player, start.Create(player, ParkTemplates.Main));
        var own = player.Get<OwnParks>();
        // Create records the park only as entered and current, so both sets are filled here, also
        // for a player who brought his park. Otherwise Travel would refuse the way back to it.
        own.Available.Add(ParkTemplates.Main);
        own.Unlocked.Add(ParkTemplates.Main);
    }

    /// <summary>In old zoos there may be a house whose park has not opened with it.</summary>
    [UserRecord]
    public IEnumerable<string> UnlockedParks(Player player)
    {
        // Parks walks lazily over Entered, which must not change meanwhile; OpenWith adds to
        // Available and Unlocked instead. For a park that is already open, both sets stay as they
        // were.
        foreach (var building in player.Parks.SelectMany(static park => park.Seen<Building>()))
            purchases.OpenWith(player, building.TemplateId);
        return player.Get<OwnParks>().Unlocked;
    }

    [UserRecord] public IEnumerable<string> AvailableParks(Player player) => player.Get<OwnParks>().Available;

    /// <summary>All parks, the main one first: that is where the game begins.</summary>
    [Call("park")]
    public object GetAllParksOfUser(Player player)
    {
        player.Get<OwnParks>().Current = ParkTemplates.Main;
        // False sorts before true, so the main park, for which the test is false, comes first.
        return new { Parks = player.Parks.OrderBy(park => park.State.Type != ParkType.Main).Select(View) };
    }

    [Call("park")]
    public object ChangeParkOfUser(Player player, string userId, string from, string to)
    {
        var (left, entered) = Travel(player, to);
        return new { Park = View(left), NewPark = View(entered) };
    }

    /// <summary>
    /// Travels just as ChangeParkOfUser does; only the names of the keys in the reply differ.
    /// </summary>
    [Call("park")]
    public object ChangeToUnlockedParkOfUser(Player player, string userId, string from, string to)
    {
        var (left, entered) = Travel(player, to);
        return new { ParkCurrent = View(left), ParkUnlocked = View(entered) };
    }

    [Call("park")]
    public object GetForeignParkOfUser(Player player, string userId)
    {
        townsfolk.MoveIn(player, userId);
        var owner = player.FindOther(userId) ?? throw new Refusal("This player has closed his account.") { IsExpected = true };
        var park = owner.ParkOf(ParkTemplates.Main) ?? throw new Refusal("This player has no park.");
        // ForeignNpcs holds the owner's whole guest book, also those in the lounge or in other
        // parks, unlike Park.Guests.
        return new { Park = View(park), ForeignNpcs = owner.Read<GuestBook>().Guests, Guilds.Guilds.Of(owner)?.Emblem };
    }

    private (Park Left, Park Entered) Travel(Player player, string to)
    {
        var own = player.Get<OwnParks>();
        // The indexer refuses an unknown id. Both refusals come before Current changes, so the
        // player stays where he was.
        if (!own.Unlocked.Contains(templates[to].Id)) throw new Refusal($"{to} is not open yet.");
        // Has to be looked up before Current changes, or the park left and the park entered would
        // be the same.
        var left = player.ParkOf(own.Current)!;
        own.Current = to;
        return (left, player.ParkOf(to) is { } entered ? start.Complete(player, entered) : start.Create(player, to));
    }

    /// <summary>A park as the client reads it.</summary>
    private static object View(Park park) => new
    {
        _id = park.State.Id,
        park.State.Type,
        park.State.TemplateId,
        park.State.LastSimUpdate,
        park.State.LastSimTick,
        park.State.PendingWaste,
        PurchaseInfo = new { PurchaseTypes = park.State.Wishes.Select(wish => new { Type = wish.Key, wish.Value }) },
        park.Animals,
        park.Buildings,
        Decoration = park.Decorations,
        park.Enclosures,
        park.EnclosureObjects,
        park.EnclosureDecos,
        park.Grounds,
        park.Debris,
        park.State.EmployeeTeams,
        park.State.UnlockedExtensions,
        park.State.AvailableExtensions,
        park.State.Terrain,
    };
}
