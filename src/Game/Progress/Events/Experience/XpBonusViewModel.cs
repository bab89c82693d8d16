/*
 * Shows one bonus as icon and text, and switches its whole object on or off with it.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Experience;

/// <summary>A line about one bonus.</summary>
public sealed class XpBonusViewModel : Component
{
    public Image Icon = null!;
    public Text Description = null!;

    /// <summary>None hides it.</summary>
    public IEventXpBonus? Bonus
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // Icon and text keep their last content here, which nobody sees while the object is
            // off.
            if (value is null) return;
            Icon.ShowIcon(value.GetIcon()?.Name, value.GetIcon());
            Description.Content = value.GetDescription();
        }
    }
}
