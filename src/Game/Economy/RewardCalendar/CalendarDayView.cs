/*
 * Draws one day of the calendar from values that the caller has worked out. Show sets each element
 * anew, so nothing of an earlier day remains in the cell.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.RewardCalendar;

/// <summary>The gift of one day.</summary>
public sealed class CalendarDayView : ViewModelBehavior
{
    public Text Day = null!, Amount = null!;
    public Image Icon = null!;
    public SceneObject Tick = null!, Today = null!;

    public void Show(int number, IAction reward, bool collected, bool today)
    {
        Day.Content = number.ToString(CultureInfo.InvariantCulture);
        // The gift may yield nothing to show; the amount is then empty, and the icon is given
        // nulls.
        var shown = new[] { reward }.AsRewards().FirstOrDefault();
        Icon.ShowIcon(shown?.GetIconName(), shown?.GetIcon());
        Icon.Alpha = collected ? 0.35f : 1;
        Amount.Content = shown?.GetAmountText() ?? "";
        (Tick.ActiveSelf, Today.ActiveSelf) = (collected, today);
    }
}
