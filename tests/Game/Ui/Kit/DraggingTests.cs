/*
 * Plays drags with a pointer, from picking up through hovering to the drop, into a bowl in a
 * window and onto things behind it in the park. The constructor registers the input and window
 * services, makes the DragDropManager, loads the window from its template and fills its list of
 * bones. Pull and PullOut leave the pointer down, so a test has to finish the gesture itself with
 * Point. Results are read from the manager, the view's Dropped list and the small receivers at the
 * end of the class.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Queue;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class DraggingTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly InputManager input = new();
    private readonly DragDropManager manager;
    private readonly BowlView view;

    public DraggingTests()
    {
        // Both services stand ready before the manager and the window are made, so whatever asks
        // for them on waking finds them.
        screen.Services.RegisterInstance<IInputManager>(null, input);
        screen.Services.RegisterInstance<IUIManager>(null, new UIManager(screen.Bus, input));
        manager = screen.World.Create("park").Add<DragDropManager>();
        view = Template.Load("tests/Dragging").Create(screen.World.Create("window")).Find<BowlView>()!;
        view.Bones.Show([1, 2, 3], static (Badge bone, int number) => bone.Label = $"{number}");
        screen.Wait();
    }

    [Fact]
    public void What_is_dragged_to_its_place_gets_there()
    {
        Assert.Equal((false, false), (view.Ready.Active, view.Over.Active));
        PullOut(view.Bone);
        // Ready lights up once a drag is under way, Over not until the pointer is above the bowl.
        Assert.Equal((true, false, true), (view.Ready.Active, view.Over.Active, DragDropManager.ItemBeingDragged is Bone));
        screen.Point(PointerPhase.Move, view.Bowl);
        Assert.True(view.Over.Active);
        screen.Point(PointerPhase.Up, view.Bowl);
        Assert.Equal(view.Bone.Object, Assert.Single(view.Dropped).Object);
        // After the drop the highlights, the drag and the input mode are back where they began.
        // ItemBeingDragged is static, so a leftover would reach the next test.
        Assert.Equal((false, false, false, true), (view.Ready.Active, view.Over.Active, manager.IsDragging, input.IsDefaultInputMode()));
        Assert.Null(DragDropManager.ItemBeingDragged);
    }

    [Fact]
    public void Holding_picks_up_too()
    {
        screen.Point(PointerPhase.Down, view.Bone);
        // After 0.2 seconds it is too early, after 0.4 the hold has picked up without any move.
        screen.Wait(0.2);
        Assert.False(manager.IsDragging);
        screen.Wait(0.2);
        Assert.True(manager.IsDragging);
        screen.Point(PointerPhase.Up, view.Bone);
        Assert.False(manager.IsDragging);

        view.Bone.Object.Find<Bone>()!.Refuses = true;
        // Held as long and moved as well, a refusing bone still does not come along.
        screen.Point(PointerPhase.Down, view.Bone);
        screen.Wait(0.4);
        screen.Point(PointerPhase.Move, view.Bowl);
        Assert.False(manager.IsDragging);
        screen.Point(PointerPhase.Up, view.Bowl);
        Assert.Empty(view.Dropped);
    }

    [Fact]
    public void In_a_list_a_pull_aside_picks_up_and_one_along_turns_the_page()
    {
        var bone = view.Bones.Object.FindBelow<Badge>()!;
        // 60 pixels along the list and 20 across follow the list, so the page turns and nothing is
        // picked up.
        var end = Pull(bone, new(-60, 20));
        Assert.False(manager.IsDragging);
        screen.Point(PointerPhase.Up, end);
        screen.Wait(1);
        Assert.Equal(1, view.Bones.Page);

        bone = view.Bones.Object.FindAllBelow<Badge>().First(other => other.Label == "3");
        // Now 20 along and 60 across: the bone is picked up and the page stays at 1.
        Pull(bone, new(-20, 60));
        Assert.True(manager.IsDragging);
        screen.Point(PointerPhase.Up, view.Bowl);
        screen.Wait(1);
        Assert.Equal((1, bone.Object), (view.Bones.Page, Assert.Single(view.Dropped).Object));
    }

    [Fact]
    public void Drag_goes_on_when_its_window_closes_and_ends_with_another_mode()
    {
        var tree = screen.World.Create("tree").Add<Taker>();
        // Whatever point is asked for, the tree is what lies behind the window.
        screen.Stage.Behind = _ => tree.Object;
        PullOut(view.Bone);
        view.Object.ActiveSelf = false;
        screen.Point(PointerPhase.Move, new Vector2(300, 300));
        screen.Point(PointerPhase.Up, new Vector2(300, 300));
        Assert.Equal(["over", "drop"], tree.Told);

        view.Object.ActiveSelf = true;
        screen.Wait();
        PullOut(view.Bone);
        // Starting an input mode ends the drag, so letting go afterwards tells the tree nothing
        // and its count stays 2.
        input.StartInputMode(null);
        Assert.False(manager.IsDragging);
        screen.Point(PointerPhase.Up, new Vector2(300, 300));
        Assert.Equal(2, tree.Told.Count);
    }

    [Fact]
    public void Things_in_the_park_take_what_they_can_use()
    {
        var (hungry, full) = (new Mouth { Hungry = true }, new Mouth());
        var animal = new GameEntity();
        animal.AddModule(new EntityInteractionModule());
        // The one that refuses is added first, so the drop has to look past it to the hungry one.
        animal.AddModule(full);
        animal.AddModule(hungry);
        var figure = screen.World.Create("animal").Add(new GameEntityComponent { GameEntity = animal });
        screen.Stage.Behind = _ => figure.Object;
        PullOut(view.Bone);
        screen.Point(PointerPhase.Move, new Vector2(300, 300));
        screen.Point(PointerPhase.Up, new Vector2(300, 300));
        Assert.Equal((1, 0), (hungry.Meals, full.Meals));
    }

    public void Dispose() => screen.Dispose();

    private void PullOut(Element thing) => Pull(thing, new(20, 0));

    /// <returns>Where the pointer is then.</returns>
    private Vector2 Pull(Element thing, Vector2 way)
    {
        var from = thing.ToPixels(new Vector2(thing.Width, thing.Height) / 2);
        screen.Point(PointerPhase.Down, from);
        // Four even steps from the middle of the thing; for a way of (-60, 20) each is (-15, 5).
        for (var i = 1; i <= 4; i++) screen.Point(PointerPhase.Move, from + way * i / 4);
        return from + way;
    }

    private sealed class Taker : Component, ISceneDropHandler, IPointerTarget
    {
        public List<string> Told { get; } = [];

        public bool MayDrop(Gesture pointer) => true;
        public void OnDragOver(Gesture pointer) => Told.Add("over");
        public void OnDragOut(Gesture pointer) => Told.Add("out");

        public bool OnDrop(Gesture pointer)
        {
            Told.Add("drop");
            return true;
        }
    }

    private sealed class Mouth : IEntityDropHandler
    {
        public bool Hungry { get; init; }
        public int Meals { get; private set; }

        public bool MayDrop(object dragged) => Hungry;
        public void HandleDrop(object dragged) => Meals++;
    }
}
