/*
 * Fills the menu's texts once, in Init, from the friend held by the entity's
 * FriendVisitorDataProvider, which the entity must therefore have.
 */
using System.Globalization;
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>The menu of a friend in the player's park: who he is, and when he has last helped.</summary>
public sealed class FriendVisitorContextMenu : ContextMenuBase
{
    public Text Name = null!, Level = null!, HelpInfo = null!;

    public override void Init()
    {
        base.Init();
        var friend = Entity.GetModule<FriendVisitorDataProvider>()!.Data.Friend;
        (Name.Content, Level.Content) = (friend.Name, friend.Level.ToString(CultureInfo.CurrentCulture));
        // No date means that he has never helped, and that has a text of its own.
        HelpInfo.Content = friend.Relation.FriendHelpedDate(friend.Id) is { } date
            ? Loca.Get("friend_helped_date_info", "date", DateUtils.LocalDateOnlyString(date)) : Loca.Get("friend_never_helped_info");
    }

    /// <summary>
    /// Where MiddleOfFigure is null, the centre of his cell serves instead.
    /// </summary>
    protected override Vector3 GetFocusWorldPos() => MiddleOfFigure ?? Entity.Spatial.Cell.CenterWorldPos();
}
