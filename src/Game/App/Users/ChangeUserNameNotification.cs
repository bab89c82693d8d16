using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Users;

/// <summary>The popup in which the player chooses the name that others see.</summary>
public sealed class ChangeUserNameNotification : AbstractNotification<StandardNotificationData>
{
    private IUserManager userManager = null!;
    private bool waitingForServer;

    public TextField Input = null!;
    public Button Confirm = null!;

    /// <summary>Whoever has opened it can ask this when it closes.</summary>
    public bool UserNameChanged { get; private set; }

    [Operation]
    public void OnInputChanged() => Confirm.Interactable = !waitingForServer && !string.IsNullOrWhiteSpace(Input.Value);

    [Operation]
    public void ChangeUserName()
    {
        Content!.Content = Loca.Get("popup_waiting_for_user_name_change");
        Wait(true);
        userManager.ChangeUserName(Input.Value);
    }

    /// <summary>The name may be the player's already, so he gets to know the answer.</summary>
    public override void Close()
    {
        if (!waitingForServer) base.Close();
    }

    protected override void registerServices()
    {
        base.registerServices();
        userManager = Services.GetService<IUserManager>();
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        UserNameChanged = false;
        Input.Set(userManager.User.Settings.UsernameValidated ? userManager.User.Username : "");
        Wait(false);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<UserNameChangedMessage>(message => OnUserNameChanged(message.Response));
    }

    private void OnUserNameChanged(ChangeUserNameResponse response)
    {
        Wait(false);
        UserNameChanged = response.Success;
        switch (response)
        {
            case { Success: true }:
                Close();
                ShowPopup(
                    Loca.Get("popup_name_changed_successful_content", "name", response.Username),
                    Loca.Get("popup_name_changed_successful_title"), "char_advisor_medium");
                break;
            case { State: ChangeUserNameResponse.CHANGE_NAME_STATE_SAME_NAME }: Close(); break;
            case { State: ChangeUserNameResponse.CHANGE_NAME_STATE_USER_EXISTS }: Refuse("popup_name_already_exists"); break;
            default: Refuse("popup_name_not_possible"); break;
        }
    }

    /// <summary>The player can try another one.</summary>
    private void Refuse(string reason) =>
        (Frame.Title, Content!.Content) = (Loca.Get($"{reason}_title"), Loca.Get($"{reason}_description"));

    private void Wait(bool waits)
    {
        waitingForServer = waits;
        Input.Interactable = !waits;
        OnInputChanged();
    }
}
