using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>Brings the player to another of his parks because there is something to see or to do.</summary>
public static class OwnParkJourney
{
    /// <summary>What can't be done in this park may be possible in another one: the player is asked whether he wants to go there.</summary>
    /// <param name="serves">Where it can be done. If that is nowhere, he stays.</param>
    /// <param name="arrived">Called when he is there.</param>
    /// <returns>Whether he has been asked.</returns>
    public static bool Offer(object sender, Func<IParkTemplate, bool> serves, Action arrived)
    {
        var parks = ServiceLocator.GetService<IAllParksManager>();
        var homes = parks.ParkTemplates.Where(serves).ToList();
        if (homes is [] || homes.Contains(ServiceLocator.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate)) return false;

        var open = homes.Find(park => parks.UnlockedParks.Contains($"{park.Id}"));
        var question = open is null ? "visit_region_not_open_text" : "visit_region_condition_required_text";
        ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessage(
            sender, Loca.Get(question, "region", (open ?? homes[0]).LocalizedName), Loca.Get("visit_region_required_title"), "icon_attention",
            open is not null ? [new(Loca.Get("alert_button_visit_region"), _ => Begin(sender, $"{open.Id}", arrived))]
            // It may be for sale there, and tells what it waits for if not.
            : Maps.WorldMapOffered ? [new(Loca.Get("building_transport_context_menu_world_map"), _ =>
                ServiceLocator.GetService<IMessageBus>().Publish(new Navigate(sender, typeof(WorldMapWindow))))]
            : null));
        return true;
    }

    /// <param name="arrived">Called a moment after he sees the park, unless he has gone somewhere else.</param>
    public static void Begin(object sender, string parkTemplateId, Action arrived)
    {
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Travel());
        // By the time the clouds are gone, the camera may be on its way to what he has come for.
        ServiceLocator.GetService<IMessageBus>().Publish(
            new SwitchToOwnParkMessage(sender, parkTemplateId: parkTemplateId, resetCamera: false));

        IEnumerator Travel()
        {
            var instances = ServiceLocator.GetService<IInstanceManager>();
            yield return Wait.RealSeconds(0.1);
            while (instances.Switching) yield return null;
            yield return Wait.RealSeconds(1);
            if (!instances.Switching && instances.IsOwn && $"{instances.Own.ParkManager.ParkTemplate.Id}" == parkTemplateId) arrived();
        }
    }
}
