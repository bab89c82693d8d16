/*
 * Listens to three kinds of bus message from its creation until OnDestroy. Those that may bear on
 * the maps lead to CheckIf, which picks the window anew and shows or hides the object accordingly.
 * ShowMap then navigates to whichever window was picked last.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>The button of the maps. It is there once one of them is open and its building stands in the park.</summary>
public class UnlockableMapButton : Component
{
    private MessageSubscriptionToken[] subscriptions = [];

    /// <summary>The window that the button opens.</summary>
    private Type? map;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    [Operation]
    public void ShowMap()
    {
        if (map is not null) Bus.Publish(new Navigate(this, map) { ShowAdvisor = false });
    }

    protected override void OnCreate()
    {
        subscriptions =
        [
            Bus.Subscribe<CompleteParkHandledMessage>(_ => CheckIf(ServiceLocator.GetService<IInstanceManager>().IsOwn)),
            Bus.Subscribe<UnlockedObjectMessage>(
                message => CheckIf(message.UnlockedObjectId is UnlockableFeature.OverviewMap or UnlockableFeature.WorldMap)),
            Bus.Subscribe<FinishConstructionMessage>(message => CheckIf(
                message.Module.Owner.GetModule<BuildingDataProvider>()?.BuildingType is { } type
                && (type == BuildingType.INFORMATION || type == BuildingType.TRANSPORT))),
        ];
        // Hidden until a check finds a map. The subscriptions go on regardless, so a message can
        // still bring the button up.
        Object.ActiveSelf = false;
    }

    protected override void OnDestroy()
    {
        foreach (var subscription in subscriptions) subscription.Dispose();
    }

    private void CheckIf(bool concerned)
    {
        // An unrelated message leaves the button as it is; it doesn't hide it.
        if (!concerned) return;
        // The overview map wins if both are offered. With neither, map is null, which hides the
        // button and makes ShowMap do nothing.
        map = Maps.OverviewMapOffered ? typeof(OverviewMapWindow) : Maps.WorldMapOffered ? typeof(WorldMapWindow) : null;
        Object.ActiveSelf = map is not null;
        if (Object.ActiveSelf) Bus.Publish(new ToggleMenuButtonsMessage(this, false));
    }
}
