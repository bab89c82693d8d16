/*
 * Checks the helpers that search a tree of scene objects and the components that show or hide
 * parts of it. Both tests build a small tree in a bare world and assert without running a frame,
 * so the effects have to be there as soon as a call returns.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Tests.Game.Rendering;

public sealed class SceneHelperTests
{
    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));

    [Fact]
    public void A_search_goes_each_branch_to_its_end_and_finds_what_is_hidden()
    {
        var top = world.Create("top");
        // The order tells the two ways of searching apart: going level by level would meet "hand
        // right" first, going down each branch meets "hand left" first.
        var (deep, near) = (top.Create("arm").Create("hand left"), top.Create("hand right"));
        (deep.ActiveSelf, deep.Tag, near.Tag) = (false, "grip", "grip");
        List<SceneObject> hands = [];
        top.CollectChildrenContainingName("hand", hands);

        Assert.Equal([deep, near], hands);
        // Without allowPostfix the whole name has to match, and no object is called just "hand",
        // hence the null.
        Assert.Equal((deep, deep, null), (top.GetByTag("grip"), top.GetByName("hand", allowPostfix: true), top.GetByName("hand")));
    }

    [Fact]
    public void A_scene_shows_and_hides_its_parts_as_it_is_told()
    {
        var top = world.Create("top");
        var (shown, here, elsewhere) = (top.Create("shown"), top.Create("here"), top.Create("elsewhere"));
        shown.ActiveSelf = false;
        // No child is called "absent"; such a name must not keep "shown" from being switched on.
        top.Add(new ShowSceneObject { SceneObjects = ["shown", "absent"] });
        // Names the platform that the test runs on, so that this object is hidden on any machine,
        // while the one below names another and stays.
        here.Add(new HideOnPlatform { PlatformsToHideOn = [world.System<Machine>().Platform] });
        elsewhere.Add(new HideOnPlatform { PlatformsToHideOn = ["Abacus"] });
        Assert.Equal((true, false, true), (shown.Active, here.Active, elsewhere.Active));
    }
}
