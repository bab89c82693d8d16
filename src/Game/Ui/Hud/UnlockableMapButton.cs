using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The button of the maps. It is there once one of them is open and its building stands in the park.</summary>
public class UnlockableMapButton : Component
{
    private MessageSubscriptionToken[] subscriptions = [];
    private bool overviewMap, worldMap;

    /// <summary>The window of the park's own map is to open.</summary>
    public event Action? OverviewMapChosen;

    /// <summary>The window of the world map is to open.</summary>
    public event Action? WorldMapChosen;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();
    private static IInstanceManager Instances => ServiceLocator.GetService<IInstanceManager>();

    [Operation]
    public void ShowMap() => (overviewMap ? OverviewMapChosen : worldMap ? WorldMapChosen : null)?.Invoke();

    protected override void OnCreate() => subscriptions =
    [
        Bus.Subscribe<CompleteParkHandledMessage>(_ => CheckIf(Instances.IsOwn)),
        Bus.Subscribe<UnlockedObjectMessage>(
            message => CheckIf(message.UnlockedObjectId is UnlockableFeature.OverviewMap or UnlockableFeature.WorldMap)),
        Bus.Subscribe<FinishConstructionMessage>(message => CheckIf(
            message.Module.Owner.GetModule<BuildingDataProvider>()?.BuildingType is { } type
            && (type == BuildingType.INFORMATION || type == BuildingType.TRANSPORT))),
    ];

    protected override void OnDestroy()
    {
        foreach (var subscription in subscriptions) subscription.Dispose();
    }

    private static bool Offers(UnlockableFeature map, BuildingType building) =>
        ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(map) && Instances.Current.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<BuildingDataProvider>())
            .FirstOrDefault(found => found?.BuildingType == building) is { UnderConstruction: false };

    private void CheckIf(bool concerned)
    {
        if (!concerned) return;
        overviewMap = Offers(UnlockableFeature.OverviewMap, BuildingType.INFORMATION)
            && Instances.Own.ParkManager.ParkData?.ParkType != ParkType.Rehab;
        worldMap = Offers(UnlockableFeature.WorldMap, BuildingType.TRANSPORT);
        Object.ActiveSelf = overviewMap || worldMap;
        if (Object.ActiveSelf) Bus.Publish(new ToggleMenuButtonsMessage(this, false));
    }
}
