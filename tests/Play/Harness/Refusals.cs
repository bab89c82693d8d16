using Halvorn.Fennic.Server;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Asks of the server what no game would.</summary>
internal static class Refusals
{
    public static void Refuses(this TestGame game, string why, Action<Player> deed) =>
        Assert.Contains(why, game.OnServer(player => Assert.Throws<Refusal>(() => deed(player))).Message);
}
