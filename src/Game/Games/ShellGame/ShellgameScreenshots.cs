using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Games.ShellGame.Views;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>Shows the shell game for its picture.</summary>
internal sealed class ShellgameScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(ShellgameWindow))];
}
