/*
 * Drives a drag with a simulated pointer, from an element on the canvas out over the park, and
 * checks that it leaves nothing behind. Offer puts a Treat on the canvas, whose drag control
 * publishes the arrow message it was built with, and a Taker added to a bench accepts the drop.
 * What the taker does and what the message bus reports both land in one list, which the first test
 * compares with the outcome of its case. The second test follows a tooltip through a drag instead.
 */
using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Kit.Dragging;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Tests.Play.Dragging;

/// <summary>Something is dragged from the canvas over the park, with arrows at what takes it.</summary>
public sealed class DragIntoParkTests : PlayTest
{
    /// <summary>
    /// Serves both as the position of the treat, measured from the bottom left with a centred
    /// pivot, and as the pointer position that grabs it. The two have to stay equal, or the press
    /// misses the treat.
    /// </summary>
    private static readonly Vector2 Shelf = new(100, 360);

    /// <summary>
    /// Filled by the taker and by the subscription to failed drops. xUnit makes a new instance of
    /// the class for each case, so the list starts empty.
    /// </summary>
    private readonly List<string> heard = [];

    [Theory]
    [InlineData("drop", "taken")]
    [InlineData("drop beside", "That can't be used here.")]
    [InlineData("escape", null)]
    [InlineData("popup", null)]
    [InlineData("journey", null)]
    [InlineData("error", null)]
    public void Arrows_lead_to_the_taker_and_every_end_clears_up(string end, string? outcome)
    {
        game.Start(player => player.Park("park_nocta").Place("deco_bench_wood", 34, 30));
        game.LookAt(34, 36);
        var bus = game.Service<IMessageBus>();
        var swiping = true;
        bus.Subscribe<NoDropTargetFoundMessage>(message => heard.Add(message.ErrorMessage));
        bus.Subscribe<ChangeSwipeEnabledStateMessage>(message => swiping = message.SwipeEnabled);
        var (bench, meadow) = (game.Thing("deco_bench_wood", 34, 30), game.Thing("enclosure_grass_small"));
        bench.AddModule(new Taker(heard));
        // The bench, the meadow and the birches go in as separate lists, and each list gets its
        // own kind of arrow: hasSpace, hasNoSpace and notPossible, in that order.
        Offer(new Control(bus, new(this, [bench], [meadow], game.Things("deco_tree_birch"), new(0, 20.7f, 0), false)));

        var over = ParkInputComponent.Instance.CameraComponent.View.ToScreen(new(34.5f, 0.4f, 30.5f)).AsVector2();
        game.Player.Point(Shelf);
        game.Player.Down(Shelf);
        game.Player.Point(new(300, 300));
        game.Player.Point(over);
        if (end == "drop") game.Picture("arrows");
        // Distinct keeps the order of first appearance, so this compares the kinds and their order
        // but not how many arrows there are of each.
        Assert.Equal(["hasSpace", "hasNoSpace", "notPossible"], Arrows().Select(arrow => arrow.Object.Name).Distinct());
        Assert.False(swiping);

        switch (end)
        {
            // The assignment inside the call also moves the point at which the pointer is released
            // below, so the drop happens beside the bench and not on it.
            case "drop beside": game.Player.Point(over += new Vector2(0, -120)); break;
            case "escape": game.Player.Press(Key.Escape); break;
            case "popup": bus.Show(new ShowTextMessage(this, "News", "News", "")); break;
            case "journey": game.Go("park_nocta"); break;
        }
        // Here the release itself runs inside BreakDown. The other cases get 0.3 seconds first, so
        // that an escape, popup or journey has ended the drag before the button comes up.
        if (end == "error") game.BreakDown(() => game.Player.Up(over));
        else
        {
            game.Run(0.3);
            game.Player.Up(over);
        }
        // SingleOrDefault gives null for an empty list and throws for two entries, so a drop that
        // is reported twice fails as well.
        Assert.Equal(outcome, heard.SingleOrDefault());
        Assert.Empty(Arrows());
        Assert.Null(DragDropManager.ItemBeingDragged);
        Assert.Null(game.Host.World.Find<DragDropCursor>());
        Assert.True(swiping && game.Service<IInputManager>().IsDefaultInputMode());
    }

    [Fact]
    public void A_tooltip_that_is_up_goes_along_until_the_drop()
    {
        game.Start();
        Offer(new Control(game.Service<IMessageBus>(), new(this, [], [], [], default, false)));
        game.Host.World.Find<Treat>()!.Object.Add(new TextToolTipTrigger { Title = "Treat" });
        game.Player.Point(Shelf);
        game.Run(0.5);
        game.Player.Down(Shelf);
        foreach (var x in (int[])[15, 20, 200]) Move(x);
        var before = ToolTipManager.Instance!.CurrentToolTip!.RectTransform.ToPixels(default);
        Move(300);
        // The pointer went from 200 to 300 since the first measurement, so the tooltip must have
        // moved 100 pixels, give or take one.
        Assert.Equal(100, ToolTipManager.Instance.CurrentToolTip!.RectTransform.ToPixels(default).X - before.X, tolerance: 1);
        game.Player.Up(Shelf + new Vector2(300, 0));
        game.Run(0.1);
        Assert.Null(ToolTipManager.Instance.CurrentToolTip);

        void Move(int x)
        {
            game.Player.Point(Shelf + new Vector2(x, 0));
            game.Run(0.1);
        }
    }

    /// <summary>
    /// Hidden arrows are included, so an empty result means that they are gone and not merely out
    /// of sight.
    /// </summary>
    private IEnumerable<EntityHighlightArrow> Arrows() => game.Host.World.FindAll<EntityHighlightArrow>(hidden: true);

    private void Offer(DragDropControle control)
    {
        var thing = game.Host.World.Create("Shelf").Add(new CanvasRoot()).Object.Create("Treat");
        thing.Add(new Element { Anchor = Spot.BottomLeft, Pivot = new(0.5f), Position = Shelf, Size = new(64) });
        thing.Add(new Treat(control));
        thing.Add(new DragObject());
        game.Run();
    }

    private sealed class Treat(DragDropControle control) : Component, IDragObjectDataProvider
    {
        public Sprite? Sprite => IconUtils.GetIcon("food");
        public object DragSource => this;
        public Transform DragObjectPosition => Transform;
        public DragDropControle DragControle() => control;
        public DragCursorType DragCursorType => DragCursorType.Default;
        public bool MayDrag() => true;
    }

    private sealed class Control(IMessageBus bus, ShowEntityHighlightArrowsMessage arrows) : DragDropControle
    {
        public override void HighlightObjects()
        {
            // Set before publishing, so that whoever handles the message already finds the
            // highlights marked as shown.
            HighlightsShown = true;
            bus.Publish(arrows);
        }
    }

    private sealed class Taker(List<string> heard) : IEntityDropHandler
    {
        public bool MayDrop(object dragged) => dragged is Treat;
        public void HandleDrop(object dragged) => heard.Add("taken");
    }
}
