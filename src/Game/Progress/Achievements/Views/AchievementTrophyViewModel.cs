/*
 * Switches between two pictures as its level is set, and offers that level to others, such as a
 * tooltip trigger, through the interface.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Achievements.Views;

/// <summary>The trophy of a level, which is lit once that is finished.</summary>
public class AchievementTrophyViewModel : ViewModelBehavior, IAchievementLevelProvider
{
    public Image ActiveState = null!, InactiveState = null!;

    public AchievementLevelInfo? AchievementLevelInfo
    {
        get;
        set
        {
            field = value;
            // Null matches neither this pattern nor the next, so an empty trophy gets no icon and
            // its inactive picture is off too.
            ActiveState.ShowIcon(value is { Fulfilled: true } ? value.Icon : null);
            InactiveState.Object.ActiveSelf = value is { Fulfilled: false };
        }
    }
}
