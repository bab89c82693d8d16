/*
 * Plays through what becomes of a player's account: his name, figure and language, his portal
 * account, the deletion of his game, and a tester's login as somebody else. The tests act through
 * the game's services or by clicks and keys, and then wait with Until, since answers only come
 * while the game runs on. Restart and Quit show what outlasts a run, and another Device makes the
 * same test go on as a second player. The helpers at the end take over the steps that several
 * tests share.
 */
using System.Text;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Login;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Cache;
using Halvorn.Tests.Play.Conditions;

namespace Halvorn.Tests.Play.Users;

public sealed class AccountTests : PlayTest
{
    /// <summary>
    /// Looked up anew at each use, so that after a restart or another login it tells of the player
    /// who is there now. Ids that are compared later are therefore copied into locals first.
    /// </summary>
    private IUser User => game.Service<IUserManager>().User;

    [Fact]
    public void Developers_can_ask_who_plays()
    {
        game.Start();
        IReadOnlyList<VOUserData>? users = null;
        game.Service<IMessageBus>().Subscribe<AllUsersReceivedMessage>(message => users = message.Users);
        game.Service<IUserManager>().GetAllUsers();
        game.Until(() => users is not null, "the server has answered");
        var me = game.Service<IUserManager>().User;
        // The entry is built afresh from the player's own id, name and support id, so it can only
        // be found in the list by its values.
        Assert.Contains(new VOUserData($"{me.Id}", me.Username, me.SupportId), users!);
    }

    [Fact]
    public void A_new_name_is_kept_and_nobody_else_gets_it()
    {
        game.Start();
        var old = User.Username;
        Assert.True(Rename("Ada").Success);
        game.Restart();
        Assert.Equal(("Ada", true), (User.Username, User.Settings.UsernameValidated));

        game.Quit();
        game.Device = "another";
        game.Start();
        // The first player holds "Ada", so "ada" is refused as well: case doesn't tell two names
        // apart. Each half of the pair sends a request of its own, and both have to fail.
        Assert.Equal((false, ChangeUserNameResponse.CHANGE_NAME_STATE_USER_EXISTS), (Rename("ada").Success, Rename("ada").State));
        // A name that was given up is free again: the first player bore this one until he became
        // Ada.
        Assert.True(Rename(old).Success);
    }

    [Fact]
    public void The_figure_that_is_chosen_with_the_name_is_kept_without_a_further_ok()
    {
        game.Start();
        var before = game.Service<IAvatarManager>().Avatar.Gender;
        game.Service<IMessageBus>().Show(new AskForNameMessage(this));
        game.Click("GenderToggle");
        Type(game.Popup<ChangeUserNameNotification>().Input, "Ada");
        // Enter confirms the name, and the popup that follows is left with Escape instead of its
        // OK. If the figure has changed after the restart, the first window alone has kept it.
        game.Player.Press(Key.Enter);
        game.Popup<StandardNotification>();
        game.Player.Press(Key.Escape);
        game.Restart();
        Assert.NotEqual(before, game.Service<IAvatarManager>().Avatar.Gender);
    }

    [Fact]
    public void Another_language_counts_from_the_next_start_on_and_its_texts_are_kept()
    {
        game.Start();
        Assert.Equal("Yes", Loca.Get("alert_button_yes"));
        game.Service<ILocalization>().SetUserLanguage("DE");
        // The choice counts from the next start on, so the game is made to restart, and the wait
        // ends when the button reads "Ja".
        game.Service<IMessageBus>().Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
        game.Until(() => Loca.Get("alert_button_yes") == "Ja", "the texts are German");
        game.Run(10);

        // What the next start shows comes from the disk.
        var parts = Directory.GetFiles(Path.Combine(game.Host.World.System<Folders>().Cache, "DataCache", "LocaPart"));
        game.Quit();
        // The stored texts are changed between two runs. "Jawohl" stands only in these files, so a
        // start that shows it has read them and not fetched "Ja" anew.
        foreach (var part in parts) TableCacheTests.Rewrite(part, "\"Ja\"", "\"Jawohl\"");
        game.Start();
        Assert.Equal("Jawohl", Loca.Get("alert_button_yes"));
    }

    [Fact]
    public void A_portal_account_opens_the_same_zoo_on_another_device()
    {
        game.Start();
        Assert.False(game.HoldsOnServer("PortalAccountConnectedCondition target=1"));
        ConnectPortal();
        Assert.True(game.HoldsOnServer("PortalAccountConnectedCondition target=1"));
        var first = User.SupportId;
        game.Quit();

        game.Device = "another";
        game.Start();
        var second = User.SupportId;
        Assert.NotEqual(first, second);
        game.Service<ILoginManager>().ConnectPortalAccount("Ada", "wrong");
        game.Until(() => game.Shows("That did not work"), "the password is refused");
        game.Picture("portal-refused");
        game.Click("OK");
        game.Service<ILoginManager>().ConnectPortalAccount("Ada", "secret");
        game.Until(() => game.Shows("Another zoo"), "the player may change to the other zoo");
        // The second zoo has no portal account yet, so whoever leaves it can't return, and the
        // question has to say so.
        Assert.True(IsWarned());
        game.Picture("portal-other-zoo");
        game.Click("No");
        game.Restart();
        Assert.Equal(second, User.SupportId);

        // Once the second zoo belongs to Ben's portal account there is a way back to it, and the
        // same question has to come without the warning.
        ConnectPortal("Ben");
        game.Service<ILoginManager>().ConnectPortalAccount("Ada", "secret");
        game.Until(() => game.Shows("Another zoo"), "he may change to it again");
        Assert.False(IsWarned());
        game.Click("Yes");
        game.Until(() => User.SupportId == first, "the first zoo is open");
        game.Restart();
        Assert.Equal(first, User.SupportId);

        // Reads the popup in front, so it has to be called while the question is open, before Yes
        // or No is clicked.
        static bool IsWarned() =>
            ((StandardNotificationData)TestGame.FrontPopup!.GetData()!).Content!.Contains("or you can't come back to it");
    }

    [Fact]
    public void The_login_window_says_what_is_wrong_until_all_is_right()
    {
        game.Start();
        game.Service<IMessageBus>().Show(new ShowPopupMessage(
            this, typeof(PortalLoginNotification), null, new PortalLoginNotificationData { RegisterNewAccount = true }));
        var window = game.Host.World.Find<PortalLoginNotification>()!;
        Type(window.LoginInput, "Ada");
        Type(window.PassInput, "short");
        // Name and password are filled in, but without a mail address the button stays locked.
        // That the password is too short is only said after the click.
        Assert.False(window.LoginButton.Interactable);
        Type(window.MailInput, "ada@example.org");
        game.Click("Go on");
        game.Until(() => window.PassInput.Wrong, "the password is too short");
        game.Picture("portal-login");
        // Typing adds to what the field holds: 5 characters and 9 more make 14, which is long
        // enough.
        Type(window.PassInput, " but long");
        game.Click("Go on");
        game.Until(() => game.Shows("Connected") && !window.Object.Active, "the account is connected");
    }

    /// <summary>
    /// Deleting the game leaves the portal login as it was: if there was one it still exists
    /// afterwards, and if there was none, none appears.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_deleted_game_makes_room_for_a_new_one(bool portal)
    {
        game.Start();
        if (portal) ConnectPortal();
        var old = User.SupportId;
        game.Service<IUserManager>().DeleteUser();
        game.Click("Restart");
        // The id can be empty while nobody is logged in. Without the first check that would
        // already pass for a different id, and the wait would end too early.
        game.Until(() => User.SupportId is not "" and var id && id != old, "a new game has begun");
        Assert.Equal(portal, PortalLoginData.Exists());
    }

    /// <summary>
    /// Unlike the deletion of the game alone, this one must leave no portal login behind. The
    /// button names what will be lost, so its label depends on whether a portal account is
    /// connected.
    /// </summary>
    [Theory]
    [InlineData(false, "Delete my zoo")]
    [InlineData(true, "Delete zoo and portal account")]
    public void A_deleted_account_takes_its_portal_account_along(bool portal, string button)
    {
        game.Start();
        if (portal) ConnectPortal();
        var old = User.SupportId;
        AskForDeletion();
        // The button stays locked until the player has ticked the confirmation.
        Assert.False(game.CanClick(button));
        game.Click("Confirmation");
        game.Picture("delete-account");
        game.Click(button);
        game.Until(() => game.Shows("Your account is gone. Thank you for taking care of the zoo!"), "the player is told");
        game.Quit();
        game.Open();
        game.Until(() => User.SupportId is not "" and var id && id != old, "a new game has begun");
        Assert.False(PortalLoginData.Exists());
    }

    [Fact]
    public void Trouble_with_the_connection_can_be_seen_and_ended_during_a_deletion()
    {
        var connection = game.Detour();
        game.Start();
        var old = User.SupportId;
        AskForDeletion();
        // The question doesn't outlive the run.
        game.BreakDown();
        Assert.False(game.Shows("Confirmation"));

        AskForDeletion();
        game.Click("Confirmation");
        (connection.Wrong, connection.To) = (BadConnection.Fault.Failure, "deleteOwnAccount");
        // The fault is aimed at the call that deletes the account, so this click fails and the
        // player has to be offered another try. After the release the same deletion goes through.
        game.Click("Delete my zoo");
        game.Until(() => game.CanClick("Try again"), "the player can try again", 60);
        game.Picture("delete-account-trouble");
        connection.Release();
        game.Click("Try again");
        game.Until(() => game.Shows("Your account is gone. Thank you for taking care of the zoo!"), "the player is told");
        game.Picture("delete-account-done");
        game.Click("OK");
        game.Until(() => game.Shows("Your zoo is closed"), "there is nothing more to do");
        game.Picture("delete-account-over");
        game.ClickRestart();
        Assert.NotEqual(old, User.SupportId);
    }

    /// <summary>
    /// The old zoo stays if it is chosen, or if the player thinks better of giving it up; only the
    /// last case ends with another id. Null means that no second question is expected.
    /// </summary>
    [Theory]
    [InlineData("My old zoo", null, true)]
    [InlineData("A new zoo", "Keep it", true)]
    [InlineData("A new zoo", "Give it up", false)]
    public void After_installing_anew_the_player_chooses_the_zoo(string choice, string? secondThought, bool old)
    {
        game.Start();
        var before = User.SupportId;
        // The path comes from the running game, so it is fetched before Quit. Without this file
        // the next start is like one after a new installation on the same device.
        var preferences = Path.Combine(game.Host.World.System<Folders>().Data, "preferences.json");
        game.Quit();
        File.Delete(preferences);
        game.Open();
        game.Until(() => game.Shows("Welcome back!"), "the player is asked", 60);
        game.Picture("which-zoo");
        Assert.False(game.CanClick("Close"));
        // Escape must not close the question, for the click on the choice needs it to be still
        // open.
        game.Player.Press(Key.Escape);
        game.Click(choice);
        if (secondThought is not null)
        {
            game.Until(() => game.Shows("Give up your zoo?"), "the player is asked again");
            game.Picture("give-up-zoo");
            game.Click(secondThought);
        }
        game.Until(() => User.SupportId != "", "somebody is logged in");
        Assert.Equal(old, User.SupportId == before);
    }

    [Fact]
    public void A_portal_account_that_an_earlier_version_has_stored_is_put_where_it_is_safe()
    {
        game.Start();
        var config = game.Service<IConfigDataProvider>().ConfigData;
        var (name, password) = (Mask("Ada Lovelace the First", config.PortalNameMask), Mask("secret", config.PortalPasswordMask));
        var preferences = game.Host.World.System<Preferences>();
        preferences.Set("PortalLoginDataNew", $$"""{"Name": "", "Password": "", "NameArray": [{{name}}], "PwArray": [{{password}}]}""");
        Assert.True(PortalLoginData.Exists());
        // Loading gives back the plain data and drops the old entry. Remove then has to clear the
        // login from wherever loading has put it.
        Assert.Equal(new PortalLoginData("Ada Lovelace the First", "secret"), PortalLoginData.LoadFromPlayerPrefs());
        Assert.False(preferences.Has("PortalLoginDataNew"));
        PortalLoginData.Remove();
        Assert.False(PortalLoginData.Exists());

        // Builds the numbers of the old entry: the UTF-16 bytes of the text, each xored with the
        // mask byte at its index, and left plain beyond the end of the mask. The 22 characters of
        // the name give 44 numbers; a mask byte of 3 would turn the 65 of "A" into 66.
        static string Mask(string text, byte[] mask) =>
            string.Join(',', Encoding.Unicode.GetBytes(text).Select((value, i) => i < mask.Length ? value ^ mask[i] : value));
    }

    [Fact]
    public void A_tester_plays_as_anybody()
    {
        game.NeedNotAgree("the tester logs in while the park of somebody else is open");
        game.Start();
        var first = User.SupportId;
        game.Quit();
        game.Device = "another";
        game.Start();
        LogInAs("nobody");
        game.Until(() => game.Shows("Not found"), "there is no such player");
        game.Player.Press(Key.Escape);
        LogInAs(first);
        game.Until(() => User.SupportId == first, "the tester is that player");
        // Exactly one entry may be there, so the failed attempt as "nobody" must not have been
        // recorded.
        Assert.Equal(first, Assert.Single(game.Service<ILoginManager>().GetLoginHistory()).Value.SupportID);

        void LogInAs(string supportId)
        {
            // The window may still be open after a failed attempt, and is only called up if it
            // isn't.
            if (!game.Shows("Who are you?")) Bootstrap.ShowDeveloperLogin();
            game.Until(() => game.Shows("Who are you?"), "the tester is asked");
            var window = game.Host.World.Find<DeveloperLoginNotification>()!;
            window.LoginTypeDropdown.Set(1);
            // Emptied first, because typing adds to the text: the second id would otherwise be
            // joined to "nobody".
            window.DeviceIDInput.Set("");
            Type(window.DeviceIDInput, supportId);
            game.Picture("developer-login");
            game.Click("Log in");
        }
    }

    /// <summary>
    /// Ends with the question open and its confirmation not yet ticked; that is left to the caller.
    /// </summary>
    private void AskForDeletion()
    {
        game.Click("SettingsButton");
        game.Click("Profile");
        game.Run(0.5);
        game.Click("DeleteAccount");
        game.Until(() => game.CanClick("Confirmation"), "the player is asked");
    }

    /// <summary>
    /// Registers a new account, so the name must not be taken yet. The password is the same for all
    /// names, and the tests use it to log in from another device.
    /// </summary>
    private void ConnectPortal(string name = "Ada")
    {
        game.Service<ILoginManager>().RegisterPortalAccount(name, "secret", $"{name}@example.org");
        game.Until(() => game.Shows("Connected"), "the account is connected");
        game.Click("OK");
    }

    /// <summary>
    /// The click comes first, since the keys go to the player's keyboard and not to a certain
    /// field.
    /// </summary>
    private void Type(TextField field, string text)
    {
        game.Click(field.Object.Name);
        game.Player.Type(text);
    }

    /// <summary>
    /// Gives back refusals as well as successes, so callers look at Success or State. The
    /// subscription comes before the request, so that no answer is missed, and ends with the
    /// method, so that a later rename doesn't reach it.
    /// </summary>
    private ChangeUserNameResponse Rename(string name)
    {
        ChangeUserNameResponse? response = null;
        using var token = game.Service<IMessageBus>().Subscribe<UserNameChangedMessage>(message => response = message.Response);
        game.Service<IUserManager>().ChangeUserName(name);
        game.Until(() => response is not null, "the server has answered");
        return response!;
    }
}
