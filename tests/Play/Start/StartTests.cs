using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Start;

public sealed class StartTests : PlayTest
{
    private const string Event = "19_03_me_exp_care";

    [Fact]
    public void A_player_has_the_same_account_at_each_start()
    {
        game.Start();
        var first = game.Service<IUserManager>().User.SupportId;
        game.Restart();
        Assert.Equal(first, game.Service<IUserManager>().User.SupportId);
    }

    /// <summary>An event is on by the clock of the player's machine, but not yet by the server's.</summary>
    [Fact]
    public void The_servers_clock_counts_from_the_first_moment()
    {
        (game.Events, game.ServerIsBehind) = (true, TimeSpan.FromDays(3));
        game.Start(player => player.Level(20));
        game.Quit();
        game.PassUntil(Event, hours: 24);
        game.Open();
        var yesterday = EpochTime.FromDelta(-86400);
        Assert.True(yesterday.isPast());
        game.WaitForPlayer();
        Assert.False(yesterday.isPast());
        game.EnterPark();
        game.SendBatch();
        Assert.False(game.CurrentEvents.IsEventActive(Event));

        game.Pass(TimeSpan.FromDays(3));
        game.Restart();
        game.SendBatch();
        Assert.True(game.CurrentEvents.IsEventActive(Event));
    }
}
