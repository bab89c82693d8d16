using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>Whom the friends window is to show.</summary>
/// <param name="selectedFriend">None for the first one.</param>
/// <param name="showMessages">What the two have written, and not his profile.</param>
public sealed class FriendsWindowAction(IFriend? selectedFriend, bool showMessages) : BaseWindowAction
{
    /// <summary>Forgotten once he has been shown.</summary>
    public IFriend? SelectedFriend { get; set; } = selectedFriend;

    public bool ShowMessages => showMessages;
}
