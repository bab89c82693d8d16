using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>What stands between the player and one of the parks, at this moment.</summary>
/// <param name="HouseMissing">It lies in a house that doesn't stand anywhere yet.</param>
/// <param name="Unlocked">He may go there.</param>
/// <param name="Available">It is for sale, or his already.</param>
/// <param name="Price">What it costs now; none if it can't be bought.</param>
/// <param name="TooEarly">His level is too low for it.</param>
public sealed record ParkAccess(bool HouseMissing, bool Unlocked, bool Available, IBasePrice? Price, bool TooEarly)
{
    public static ParkAccess To(IParkTemplate park)
    {
        var (parks, id) = (ServiceLocator.GetService<IAllParksManager>(), $"{park.Id}");
        var houseMissing = park.Type.IsSpecial() && !HasHouse(park);
        var unlocked = !houseMissing && (park.Type == ParkType.Main || parks.UnlockedParks.Contains(id));
        var price = park.Price?.Less(ModifierProvider.Current.ParkUnlock(park.Type));
        var tooEarly = !houseMissing && !unlocked && price?.MinLevel > ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
        return new(houseMissing, unlocked, parks.AvailableParks.Contains(id), price, tooEarly);
    }

    /// <summary>It may stand in any of the player's parks.</summary>
    private static bool HasHouse(IParkTemplate park)
    {
        var (house, instances) = (park.Type.GetParkBuildingIdentifier(), ServiceLocator.GetService<IInstanceManager>());
        var onScreen = instances.IsOwn ? instances.Own.ParkManager.ParkData?.ParkType : null;
        return ServiceLocator.GetService<ParkService>().VoParkHolder.Parks.Where(stored => stored.ParkType != onScreen)
            .SelectMany(static stored => stored.Buildings)
            .Concat(instances.Current.EntityManager.GetEntities().Where(static thing => !thing.IsGhost)
                .Select(static thing => thing.GetModule<BuildingDataProvider>()?.Data))
            .Any(building => building?.building_id == house);
    }
}
