using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Fennic.App;

/// <summary>Puts the game into a world.</summary>
public static class FennicGame
{
    /// <param name="world">Whoever has made it runs its frames.</param>
    /// <param name="server">The address of the game's server.</param>
    public static void Open(World world, Uri server)
    {
        Classes.Add(typeof(UserAccountDeletionService).Assembly);
        Classes.Add(typeof(FennicGame).Assembly);
        var game = world.Create("Game");
        Template.Load("scenes/start").Create(game, start => start.Find<Bootstrap>()!.ServerAddress = server.AbsoluteUri);
        Template.Load("scenes/park").Create(game);
        Template.Load("scenes/interface").Create(game);
    }
}
