/*
 * Lets the player enter a name, sends it to the user manager and stays open until
 * UserNameChangedMessage brings the answer. An accepted name closes the popup, saves the figure's
 * gender and shows a message; a refused one changes the title and text and lets him try again. The
 * flag waitingForServer locks the input, the button and Close in the meantime.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Users;

/// <summary>The popup in which the player chooses the name that others see, and whether his figure is a man or a woman.</summary>
public sealed class ChangeUserNameNotification : AbstractNotification<StandardNotificationData>
{
    private IUserManager userManager = null!;
    private IAvatarManager avatarManager = null!;
    private bool waitingForServer, hadName;

    public TextField Input = null!;
    public Button Confirm = null!;
    public Switch GenderToggle = null!;

    /// <summary>Whoever has opened it can ask this when it closes.</summary>
    public bool UserNameChanged { get; private set; }

    [Operation]
    public void OnInputChanged() => Confirm.Interactable = !waitingForServer && !string.IsNullOrWhiteSpace(Input.Value);

    [Operation]
    public void ChangeUserName()
    {
        // Confirm serves as the guard too: blank names and second calls during a pending request
        // stop here.
        if (!Confirm.Interactable) return;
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
        avatarManager = Services.GetService<IAvatarManager>();
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        UserNameChanged = false;
        // Remembered before the request, so that Welcome can tell a first name from a changed one.
        hadName = userManager.User.Settings.UsernameValidated;
        Input.Set(hadName ? userManager.User.Username : "");
        GenderToggle.Set(avatarManager.Avatar.Gender == Gender.Male);
        Wait(false);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<UserNameChangedMessage>(message => OnUserNameChanged(message.Response));
    }

    private void OnUserNameChanged(ChangeUserNameResponse response)
    {
        // The wait has to end first, or the Close in Welcome would do nothing. UserNameChanged is
        // also set before closing, because the OnClose from AskForNameMessage reads it.
        Wait(false);
        UserNameChanged = response.IsHis;
        if (response.IsHis) Welcome(response.Username);
        else Refuse(response.State == ChangeUserNameResponse.CHANGE_NAME_STATE_USER_EXISTS ? "popup_name_already_exists" : "popup_name_not_possible");
    }

    private void Welcome(string name)
    {
        Close();
        // The gender is saved only along with an accepted name; closing the popup otherwise leaves
        // the figure as it was.
        avatarManager.Avatar.Gender = GenderToggle.On ? Gender.Male : Gender.Female;
        avatarManager.SaveChanges();
        var text = hadName ? "popup_profile_change_successful" : "popup_name_changed_successful";
        // The name is escaped so that characters typed by the player aren't read as markup.
        Bus.Show(new ShowTextMessage(
            this, Loca.Get($"{text}_content", "name", Markup.Escape(name)), Loca.Get($"{text}_title"), "char_advisor_medium"));
    }

    /// <summary>The player can try another one.</summary>
    private void Refuse(string reason) =>
        (Frame.Title, Content!.Content) = (Loca.Get($"{reason}_title"), Loca.Get($"{reason}_description"));

    private void Wait(bool waits)
    {
        waitingForServer = waits;
        Input.Interactable = !waits;
        // Brings Confirm in line with the new state; after a wait it becomes usable again only if
        // the input isn't blank.
        OnInputChanged();
    }
}
