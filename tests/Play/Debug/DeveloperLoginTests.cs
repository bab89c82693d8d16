/*
 * Logs a tester into another player's zoo by user name and checks that the login history keeps one
 * entry for it. A first run on another device creates that player and yields the name. The later
 * runs share one device, so each finds the history the last one left. They all begin with Ask,
 * which ends at the login popup, and go through Enter once a login has succeeded.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Login;

namespace Halvorn.Tests.Play.Debug;

public sealed class DeveloperLoginTests : PlayTest
{
    private string Who => game.Service<IUserManager>().User.Username;

    [Fact]
    public void A_tester_opens_somebody_elses_zoo_by_name_and_finds_it_in_the_list_next_time()
    {
        game.Device = "another";
        game.Start();
        var other = Who;
        game.Quit();

        (game.Device, game.Tester, game.AsksWhoPlays) = ("client", true, true);
        Ask();
        LogIn("Nobody at all");
        game.Until(() => game.Shows("Not found"), "the tester is told");
        game.Picture("debug-login-not-found");
        // Escape dismisses the message, and the login popup must be there again for a second try
        // in the same run.
        game.Player.Press(Key.Escape);
        game.Popup<DeveloperLoginNotification>();
        LogIn(other);
        Enter();
        Assert.Equal(other, Who);
        game.Quit();

        // By name once more: he stays one entry.
        Ask();
        LogIn(other);
        Enter();
        game.Quit();

        Ask();
        // Two successful logins and one failed name have gone before, so a single entry also shows
        // that the failed name wasn't kept.
        Assert.Single(game.Service<ILoginManager>().GetLoginHistory());
        game.Picture("debug-login-history");
        game.Click(game.Host.World.Find<LoginHistoryEntryViewModel>()!.Object.Find<ListRow>()!);
        game.Click("Log in");
        Enter();
        Assert.Equal(other, Who);
    }

    private void Ask()
    {
        game.StartServer();
        game.Open();
        game.Popup<DeveloperLoginNotification>();
    }

    private void LogIn(string name)
    {
        game.Choose("LoginTypeDropdown", "Name");
        game.Click("DeviceIDInput");
        // Selects what the field holds, so that the typed name replaces it and isn't added to it.
        game.Player.Press(Key.A, Modifiers.Control);
        game.Player.Type(name);
        game.Picture("debug-login");
        game.Click("Log in");
    }

    private void Enter()
    {
        game.WaitForPlayer();
        game.EnterPark();
    }
}
