using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Which maps the player can open in the park on the screen. Each needs its feature and a finished building there.</summary>
public static class Maps
{
    public static bool OverviewMapOffered =>
        Offers(UnlockableFeature.OverviewMap, BuildingType.INFORMATION) && Instances.Own.ParkManager.ParkData?.ParkType != ParkType.Rehab;

    /// <summary>Away from the main park the balloon waits where it has landed: nobody is to be stuck there.</summary>
    public static bool WorldMapOffered =>
        Instances.Own.ParkManager.ParkTemplate.Type != ParkType.Main || Offers(UnlockableFeature.WorldMap, BuildingType.TRANSPORT);

    private static IInstanceManager Instances => ServiceLocator.GetService<IInstanceManager>();

    private static bool Offers(UnlockableFeature map, BuildingType building) =>
        ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(map) && Instances.Current.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<BuildingDataProvider>())
            .FirstOrDefault(found => found?.BuildingType == building) is { UnderConstruction: false };
}
