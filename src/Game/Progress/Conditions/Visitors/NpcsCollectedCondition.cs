/*
 * Follows the statistic of collected gifts, and leads a click to a guest who still has one, in
 * this park or another.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Visitors;

/// <summary>Counts the gifts that are taken from the guests of the park.</summary>
public class NpcsCollectedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_NPCS_COLLECTED;
    protected override string IconName => "icon_guests";

    public override string GetTaskText() => Say("task_npcs_collected_text");

    public override void OnClick()
    {
        // Guests in the lounge don't make a park worth the journey.
        var givers = ServiceLocator.GetService<INPCManager>().NPCDataProviders
            .Where(static guest => guest is { HasGift: true, Data.InLounge: false }).ToList();
        if (OfferJourney(park => givers.Exists(guest => guest.Data.ParkTemplateId == $"{park.Id}"))) return;
        // If nobody here has a gift, Focus gets null and does nothing.
        Focus(OwnThings(GameEntityTypeZaz.NPC).FirstOrDefault(static guest => guest.GetModule<NPCDataProvider>() is { HasGift: true }));
    }
}
