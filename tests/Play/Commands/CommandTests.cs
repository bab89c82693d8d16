/*
 * Checks when commands reach the server, and that they are neither lost nor counted twice through
 * quitting, killing, a silent server and a lost connection. The tests run the game for a while or
 * until something holds, issue GrantXp, and compare game.Xp, which can be read with the game
 * closed too. The amounts 1, 2, 4 and 8 have distinct sums, so a total tells which commands have
 * arrived.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Social.Guilds;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Commands;

public sealed class CommandTests : PlayTest
{
    [Fact]
    public void Commands_wait_for_the_next_batch_unless_they_are_urgent()
    {
        game.Start();
        // The park sends urgent ones at the beginning, and then once a minute.
        game.Run(10);
        new GrantXp(1, BatchType.Instant).Execute();
        game.Run(2.5);
        Assert.Equal(1, game.Xp);

        new GrantXp(2).Execute();
        game.Run(11);
        Assert.Equal(1, game.Xp);
        game.Run(5);
        Assert.Equal(3, game.Xp);

        game.Run(2);
        // The first urgent one goes nearly at once, giving 1 + 2 + 4 = 7. The next, right behind
        // it, has to wait: it is missing after 1 and there after 2, giving 15.
        new GrantXp(4, BatchType.Instant).Execute();
        game.Run(0.2);
        Assert.Equal(7, game.Xp);
        new GrantXp(8, BatchType.Instant).Execute();
        game.Run(1);
        Assert.Equal(7, game.Xp);
        game.Run(1);
        Assert.Equal(15, game.Xp);
    }

    [Fact]
    public void When_the_player_leaves_nothing_waits()
    {
        game.Start();
        game.Run(5);
        new GrantXp(1).Execute();
        game.Quit();
        Assert.Equal(1, game.Xp);
        // Starting again and running on would bring to light a command that is sent twice.
        game.Start();
        game.Run(20);
        Assert.Equal(1, game.Xp);
    }

    [Fact]
    public void A_killed_game_loses_nothing()
    {
        game.Start();
        new GrantXp(1).Execute();
        game.Run();
        game.Kill();
        Assert.Equal(0, game.Xp);

        // The command had not arrived before the kill, so it can only come from what the game has
        // kept. The restart below then checks that it isn't repeated.
        game.Start();
        Assert.Equal(1, game.Xp);
        Assert.Equal(1, game.Service<Fennic.App.Users.IUserManager>().User.CurrentXp);
        game.Restart();
        Assert.Equal(1, game.Xp);
    }

    [Fact]
    public void Deeds_that_wait_arrive_though_the_game_has_asked_much_meanwhile()
    {
        game.Start();
        // The next batch leaves long after one.
        var first = new GrantXp(1);
        first.Execute();
        game.Until(() => first.Done == true, "a batch has left");
        var command = new GrantXp(1);
        command.Execute();
        game.Run();
        var answers = 0;
        var guilds = game.Service<GuildService>();
        for (var i = 0; i < 10; i++) guilds.getGuild.Call(_ => answers++, null);
        game.Until(() => answers == 10, "all are answered");
        // Null shows that the command was still waiting when all ten answers were in; otherwise
        // the test would prove nothing.
        Assert.Null(command.Done);
        game.Until(() => command.Done == true, "the command is done");
        Assert.Equal(2, game.Xp);
    }

    [Fact]
    public void What_a_closing_window_does_is_kept_while_the_server_is_silent()
    {
        var connection = game.Detour();
        game.Start();
        var gender = game.Service<IAvatarManager>().Avatar.Gender;
        game.Service<IMessageBus>().Publish(new Navigate(this, typeof(AvatarWindow)));
        game.Until(() => game.Host.World.Find<AvatarWindow>() is { IsOpen: true }, "the wardrobe is open");
        game.SendBatch();
        connection.Wrong = BadConnection.Fault.Late;
        new GrantXp(1, BatchType.Instant).Execute();
        game.Until(() => game.Service<IBatchManager>().LazyBatch.ExecutingBatch.Count > 0, "a batch is under way");
        // The toggle has to come while a batch is under way, and the game quits with the window
        // still open.
        game.Host.World.Find<AvatarWindow>()!.OnGenderToggleValueChange();
        game.Quit();

        connection.Release();
        game.Start();
        Assert.NotEqual(gender, game.Service<IAvatarManager>().Avatar.Gender);
        Assert.Equal(1, game.Xp);
    }

    [Fact]
    public void After_a_lost_connection_play_goes_on_where_it_was()
    {
        game.Start();
        game.StopServer();
        var command = new GrantXp(1, BatchType.Instant);
        command.Execute();
        game.Until(() => game.Shows("Try again"), "the player is asked to try again");
        game.Picture("connection");
        new GrantXp(2).Execute();

        game.Click("Try again");
        // Gives the first prompt time to go, so that the wait below doesn't take it for the second
        // one.
        game.Run(1);
        game.Until(() => game.Shows("Try again"), "the player is asked again");
        game.StartServer();
        game.Click("Try again");
        game.Until(() => command.Done == true, "the command is done");
        // Long enough for the command that isn't urgent, as in the first test, so 1 + 2 = 3.
        game.Run(16);
        Assert.Equal(3, game.Xp);
    }
}
