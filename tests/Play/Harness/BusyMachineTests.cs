using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Play.Harness;

/// <summary>A test fails for what the game does, never for what goes on beside it.</summary>
public sealed class BusyMachineTests : PlayTest
{
    [Fact]
    public void The_clock_does_not_run_out_while_other_threads_work()
    {
        game.Start();
        var pressing = Chores.Run(() => Thread.Sleep(1000));
        game.Until(() => pressing.IsCompleted, "the work is done", seconds: 0.3);
    }

    [Fact]
    public void A_game_that_nobody_has_disposed_of_makes_room_for_the_next()
    {
        var abandoned = new TestGame();
        abandoned.StartServer();
        abandoned.Open();
        game.Start();
        Assert.Throws<InvalidOperationException>(() => abandoned.Server);
    }
}
