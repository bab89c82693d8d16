/*
 * Offers the buttons of the advisor's context menu, each of which either publishes a Navigate for
 * a window type or calls the service that shows the window. GetButtonConfig is an iterator, so
 * services and task counts are asked anew at each enumeration, and the buttons come in the order
 * of the yields.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.BonusCodes;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>The advisor leads the player to all that she knows of.</summary>
public class AdvisorModule(IMessageBus bus) : IGameEntityModule, IContextMenuProvider, IContextMenuButtonProvider
{
    public virtual GameEntity Owner { get; set; } = null!;
    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(AdvisorContextMenu);

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        var tasks = ServiceLocator.GetService<ITaskManager>();
        yield return Button("icon_systemlog", "advisor_context_tt_systemlog", Open<SystemlogWindow>);
        yield return Button("icon_faq", "advisor_context_tt_faq", Open<TipWindow>);
        // Redeemed tasks count too: with two redeemed and none current the button is still
        // enabled. With none of either it stays in the menu, but disabled.
        yield return Button(
            "icon_quests", "advisor_context_tt_quests", Open<TaskWindow>, tasks.GetRedeemedTasks().Count + tasks.GetTasks().Count > 0);
        if (ServiceLocator.GetService<INewsManager>() is { } news) yield return Button("mail", "advisor_context_tt_news", news.ShowWindow);
        // One pattern tests both the service and its month; if either is missing, the button is
        // left out instead of disabled.
        if (ServiceLocator.GetService<IRewardCalendarManager>() is { HasCurrentMonth: true } calendar)
            yield return Button("calendar", "advisor_context_tt_calendar", calendar.ShowPopup);
        if (ServiceLocator.GetService<IBonusCodeManager>() is { } codes)
            yield return Button("gift", "advisor_context_tt_bonus_code", codes.ShowWindow);
    }

    /// <summary>
    /// The tooltip is passed as a key and looked up here, and the click's argument is dropped, so
    /// callers give a plain action.
    /// </summary>
    private static ContextMenuButtonConfig Button(string icon, string toolTip, Action go, bool enabled = true) =>
        new() { Icon = icon, ToolTip = Loca.Get(toolTip), ClickDelegate = _ => go(), Enabled = enabled };

    private void Open<TWindow>() => bus.Publish(new Navigate(this, typeof(TWindow)));
}
