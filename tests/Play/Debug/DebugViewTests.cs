/*
 * Works the debug overlay as a player does: by its toggle key, page buttons and text fields. The
 * first test runs the game twice, as an ordinary player and then as a tester, because the Tester
 * flag is set before Start. The second stays in one tester's session and compares what each page
 * did with the state of the running world.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Tests.Play.Debug;

public sealed class DebugViewTests : PlayTest
{
    [Fact]
    public void A_tester_leafs_through_all_pages_and_an_ordinary_player_has_none()
    {
        game.Start();
        game.Player.Press(DebugKeys.Toggle);
        Assert.Null(DebugView.Instance);
        game.Quit();

        game.Tester = true;
        game.Start();
        var view = DebugView.Instance!;
        game.Player.Press(DebugKeys.Toggle);
        // Each pass checks the page on show and ends by pressing ">", so after the last page the
        // list has to wrap to the first. "<" from there must wrap the other way, to the last page.
        foreach (var page in view.Modes)
        {
            Assert.True(game.PanelShows(page.Name), $"{page.Name} comes in its turn");
            game.Picture($"debug-{page.Name.Replace('/', ' ')}");
            game.Press(">");
        }
        Assert.True(game.PanelShows(view.Modes[0].Name));
        game.Press("<");
        Assert.True(game.PanelShows(view.Modes[^1].Name));

        foreach (var page in view.Modes.Where(static page => page.Name != "Index")) game.OpenPage(page.Name);
        game.Player.Press(DebugKeys.Toggle);
        Assert.False(view.IsOpen);
    }

    [Fact]
    public void What_a_tester_changes_has_its_effect_at_once()
    {
        game.Tester = true;
        game.Start();
        game.OpenPage("Quality Settings");
        game.Fill("Integer:", "5");
        game.Press("Set target frame rate");
        // The entry 5 arrives as 10, while 60 below arrives unchanged, so a low rate is raised and
        // not refused.
        Assert.Equal(10, game.Host.World.System<Pace>().FrameRate);
        game.Fill("Integer:", "60");
        game.Press("Set target frame rate");
        Assert.Equal(60, game.Host.World.System<Pace>().FrameRate);

        game.OpenPage("PathNetwork");
        foreach (var drawing in (string[])["Neighbours", "Action Spots", "Gardener Heat"])
        {
            game.Press($"Toggle {drawing}");
            game.Picture($"debug-paths-{drawing}");
        }

        game.OpenPage("PromoCam");
        game.Press("Toggle UI");
        game.Picture("debug-no-interface");
        Assert.Null(game.Host.World.System<CanvasStage>().At(new(1234, 610)));
        // The interface comes back before the pages that follow are used.
        game.Press("Toggle UI");

        game.OpenPage("Loca");
        game.Fill("Search key:", "developer_login_title");
        game.Press("Resolve");
        Assert.True(game.PanelShows("Last resolved:Who are you?"));

        game.OpenPage("DeepLink");
        game.Press("Fake getting DeepLink (the whole link with the ID in it)");
        Assert.True(game.Shows("DeepLink bekommen"));
        game.Player.Press(Key.Escape);
    }
}
