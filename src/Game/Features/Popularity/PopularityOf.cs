using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Popularity;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>What a park and each thing in it are worth to visitors.</summary>
internal static class PopularityOf
{
    private static readonly GameEntityType[] Attractions =
        [GameEntityTypeZaz.ENCLOSURES, GameEntityTypeZaz.DECORATIONS, GameEntityTypeZaz.NPC];

    /// <param name="leaving">It is still there, but counts no longer.</param>
    public static long Park(IEntityManager park, bool ignoreNeed, GameEntity? leaving = null)
    {
        var contents = Contents(park, leaving);
        return Attractions.SelectMany(park.GetEntitiesOfType)
            .Where(thing => thing != leaving && !thing.IsGhost && (ignoreNeed || IsReached(thing)))
            .Sum(thing => (long)Thing(thing, ignoreNeed, contents));
    }

    /// <summary>An enclosure with all that is in it, or anything else by itself.</summary>
    public static int Thing(GameEntity thing, bool ignoreNeed = false, ILookup<string?, GameEntity>? contents = null)
    {
        if (thing.GetModule<EnclosureDataProvider>() is not { } enclosure) return Object(thing, ignoreNeed);

        var sum = (contents ?? Contents(thing.EntityManager))[enclosure.Id].Sum(static inside => Object(inside));
        return !ignoreNeed && thing.GetModules<INeedModule>().Any(static need => need.NeedActive) ? Attraction.InNeed(sum) : sum;
    }

    /// <summary>Without anything that may be in it.</summary>
    public static int Object(GameEntity thing, bool ignoreNeed = false)
    {
        var granted = thing.GetModule<IPopularityGranter>()?.Popularity ?? 0;
        // By what the plant has reported, for its report is what takes the difference off the sum.
        return !ignoreNeed && thing.GetModule<DecorationWaterModule>() is { NeedActive: true } ? Attraction.InNeed(granted) : granted;
    }

    /// <summary>What it loses while it is in need.</summary>
    public static int Need(GameEntity thing)
    {
        var whole = Thing(thing, ignoreNeed: true);
        return whole - Attraction.InNeed(whole);
    }

    public static bool IsReached(GameEntity thing) => thing.GetModule<IPathConnectionModule>()?.IsConnected != false;

    public static bool IsInEnclosure(GameEntity thing) =>
        thing.HasModule<AnimalDataProvider>() || thing.HasModule<EnclosureDecoDataProvider>();

    private static ILookup<string?, GameEntity> Contents(IEntityManager park, GameEntity? leaving = null) =>
        park.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS).Concat(park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURE_DECO))
            .Where(inside => inside != leaving && !inside.IsGhost).ToLookup(static inside =>
                inside.GetModule<AnimalDataProvider>()?.Data.EnclosureInstanceId
                ?? inside.GetModule<EnclosureDecoDataProvider>()?.Data.EnclosureInstanceId);
}
