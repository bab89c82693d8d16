/*
 * Shows the player's name and picture and leads to the name popup, the avatar window and the
 * deletion of the account. The name is written in Init and again after each
 * UserNameChangedMessage. The choice of picture stays with PictureSelection until DeInit has it
 * saved.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Marvet.Services.AccountDeletion;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Who the player is to others: name and picture. Here he can also end his account.</summary>
public sealed class ProfileWindow : BaseWindow
{
    public Text PlayerName = null!;
    public FavoriteAnimalSelection PictureSelection = null!;

    [Operation]
    public void EditUserClicked() => Bus.Show(new AskForNameMessage(this));

    [Operation]
    public void OnAvatarClicked() => Bus.Publish(new Navigate(this, typeof(AvatarWindow)));

    [Operation]
    public void OnDeleteAccountClicked() => PublisherServices.GetService<UserAccountDeletionService>().OpenDefaultPopup();

    protected override void Init()
    {
        base.Init();
        ListenTo<UserNameChangedMessage>(_ => ShowName());
        ShowName();
    }

    protected override void DeInit()
    {
        base.DeInit();
        // If the window's object no longer exists, the selection is left alone and nothing is
        // saved here.
        if (Object.Exists()) PictureSelection.Save();
    }

    private void ShowName() => PlayerName.Content = Loca.Get("$username");
}
