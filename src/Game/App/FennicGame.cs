using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Ui.Loading;
using Marvet.Services.AccountDeletion;

namespace Halvorn.Fennic.App;

/// <summary>Puts the game into a world.</summary>
public static class FennicGame
{
    /// <summary>Where in the data folder the player's own server keeps the zoo.</summary>
    public const string ServerFolder = "server";

    /// <summary>Reads what each start needs on other threads. Meanwhile the window can open.</summary>
    public static void ReadAhead() => Chores.Run(static () =>
    {
        Chores.Run(static () => Fonts.Medium);
        AddClasses();
        Template.ReadAhead("scenes/start", "scenes/park", "scenes/interface", $"loading/{LoadingBackground.DefaultScreen}", "hud");
        Figures.ReadAhead();
    });

    /// <param name="world">Whoever has made it runs its frames.</param>
    /// <param name="server">The address of the game's server.</param>
    /// <param name="tester">There are tools for testers.</param>
    /// <param name="asksWhoPlays">Testers log in as whom they like.</param>
    /// <exception cref="GameStartException">The settings that come with the game are damaged.</exception>
    public static void Open(World world, Uri server, bool tester = false, bool asksWhoPlays = false)
    {
        AddClasses();
        var game = world.Create("Game");
        Bootstrap? bootstrap = null;
        Template.Load("scenes/start").Create(game, start =>
        {
            bootstrap = start.Find<Bootstrap>()!;
            (bootstrap.ServerAddress, bootstrap.Tester, bootstrap.AsksWhoPlays) = (server.AbsoluteUri, tester, asksWhoPlays);
        });
        if (bootstrap!.Failure is { } failure) throw failure;
        Template.Load("scenes/park").Create(game);
        Template.Load("scenes/interface").Create(game);
    }

    private static void AddClasses()
    {
        Classes.Add(typeof(UserAccountDeletionService).Assembly);
        Classes.Add(typeof(FennicGame).Assembly);
    }
}
