using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Statistics;

namespace Halvorn.Tests.Play.Conditions;

/// <summary>Lets the game count what the server doesn't.</summary>
internal static class Miscounts
{
    /// <summary>Twice: the first time something is claimed too early, and the game starts afresh. Then it has to leave that alone.</summary>
    public static void MiscountTwice(this TestGame game, string counter, float amount)
    {
        var logins = 0;
        using var token = game.Service<IMessageBus>().Subscribe<UserDataReceivedMessage>(_ => logins++);
        for (var time = 0; time < 2; time++)
        {
            game.Service<IStatistics>().IncrementStat(counter, amount);
            game.Until(() => logins == 1, "the server's count holds again");
            game.Run(5);
            Assert.Equal(1, logins);
        }
        game.Service<IStatistics>().IncrementStat(counter, -amount);
    }
}
