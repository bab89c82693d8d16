/*
 * Builds its title from the friend in the slot above it and the date in the friendship's record.
 */
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>Says when a friend has last helped the player.</summary>
public sealed class FriendHelpInfoTooltip : Component, ITextToolTipProvider
{
    public string? ToolTipText { get; set; }

    /// <summary>
    /// Without a slot view above or a friend in it there is no title. Names are escaped so that
    /// markup characters in them show as plain text.
    /// </summary>
    public string? ToolTipTitle => Object.FindAbove<FriendViewModel>()?.FriendSlot.Friend is not { } friend ? null
        : friend.Relation.FriendHelpedDate(friend.Id) is { } date
            ? Loca.Get("tooltip_friend_info", "friendName", Markup.Escape(friend.Name), "helpDate", DateUtils.LocalDateOnlyString(date))
            : Loca.Get("tooltip_friend_info_not_helped", "friendName", Markup.Escape(friend.Name));
}
