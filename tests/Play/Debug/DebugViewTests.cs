using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Tests.Play.Debug;

public sealed class DebugViewTests : PlayTest
{
    [Fact]
    public void A_tester_leafs_through_all_pages_and_an_ordinary_player_has_none()
    {
        game.Start();
        game.ClosePanel();
        Assert.Null(DebugView.Instance);
        game.Quit();

        game.Tester = true;
        game.Start();
        var view = DebugView.Instance!;
        game.Player.Press(DebugKeys.Toggle);
        Assert.True(view.IsOpen);
        foreach (var page in view.Modes)
        {
            game.Run(0.2);
            game.Picture($"debug-{page.GetType().Name}");
            game.Press(">");
        }
        game.Press("<<");
        game.Picture("debug-index");
    }
}
