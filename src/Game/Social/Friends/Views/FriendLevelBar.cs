/*
 * Draws level and experience of a friendship. Setting Friend redraws at once, even for the same
 * object, and null leaves the last values standing.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>How good friends two players are, and how far it is to the next level of their friendship.</summary>
public sealed class FriendLevelBar : Component
{
    public ProgressBar XpBar = null!;
    public Text CurrentLevel = null!, TargetLevel = null!;

    public IFriend? Friend
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        if (Friend is not { } friend) return;
        var level = friend.FriendLevel;
        // The bar starts at the current level's threshold, not at zero: with thresholds of 100 and
        // 250, it runs from 100 to 250.
        XpBar.MinAmount = friend.GetXpForLevel(level);
        XpBar.UpdateCurrentAndMaxAmount(friend.CurrentFriendLevelXp, friend.GetXpForLevel(level + 1));
        (CurrentLevel.Content, TargetLevel.Content) = (Text(level), Text(level + 1));
    }

    private static string Text(int level) => level.ToString(CultureInfo.CurrentCulture);
}
