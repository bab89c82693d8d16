/*
 * Fills a card from one suggestion. Assigning FriendSuggestion redraws the card at once, even for
 * the same value; null hides it and leaves the old name, level and portrait untouched. A click
 * doesn't invite by itself: it calls the popup's InviteFriend by name through the scene object and
 * hands over this card.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Social.Friends.Slots;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>A player whom the server proposes as a friend.</summary>
public sealed class FriendSuggestionViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public Text FriendName = null!;
    public Badge FriendLevel = null!;
    public Image UserAvatar = null!;

    /// <summary>Without one, the card is hidden.</summary>
    public VOFriendSuggestion? FriendSuggestion
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public string? ToolTipTitle => null;
    /// <summary>
    /// Escaped because a player's name may contain characters that the tooltip would otherwise take
    /// for markup.
    /// </summary>
    public string? ToolTipText => Markup.Escape(FriendSuggestion?.Name ?? "");

    [Operation]
    public void OnClick() => Object.Call(nameof(FriendInviteNotification.InviteFriend), this);

    private void Refresh()
    {
        Object.ActiveSelf = FriendSuggestion is not null;
        if (FriendSuggestion is not { } suggestion) return;
        FriendName.Content = suggestion.Name;
        FriendLevel.Label = suggestion.Level.ToString(CultureInfo.CurrentCulture);
        UserAvatar.ShowPortrait(suggestion.Settings.AvatarId);
    }
}
