using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Some things are at home in a park that the player doesn't have yet. He is told before he buys them.</summary>
public static class ParkQuestion
{
    private static IAllParksManager Parks => ServiceLocator.GetService<IAllParksManager>();

    /// <param name="rewards">What he is about to buy.</param>
    /// <param name="buy">Called if there is nothing to ask, or when he says yes.</param>
    public static void Ask(IEnumerable<IAction> rewards, Action buy)
    {
        if (!Parks.IsParkUnlockNeededForActionRewards(rewards, out var park, out var category))
        {
            buy();
            return;
        }
        var title = category == ConstructionCategory.Animal ? "popup_park_unlock_needed_title" : "popup_park_unlock_needed_title_object";
        var question = new ShowTextMessageYesNo(
            typeof(ParkQuestion), TextFor(park, category), Loca.Get(title), $"icon_{park}", _ => buy());
        // The offer may be a popup itself.
        ((BaseNotificationData)question.Data).AdditionalFlags = PopupFlag.AlwaysShow;
        ServiceLocator.GetService<IMessageBus>().Show(question);
    }

    /// <returns>None if the player has a park for all of them.</returns>
    public static string? Explain(IEnumerable<IAction> rewards) =>
        Parks.IsParkUnlockNeededForActionRewards(rewards, out var park, out var category) ? TextFor(park, category) : null;

    private static string TextFor(string park, ConstructionCategory category) =>
        Loca.Get($"popup_park_unlock_needed_{park}{(category == ConstructionCategory.Animal ? "" : "_object")}_text");
}
