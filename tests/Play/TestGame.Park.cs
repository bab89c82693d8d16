using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Tests.Play;

/// <content>
/// The player's hands in the park. They find things and cells however the camera stands, and scroll with the arrow keys to what is out of
/// sight, if the game lets them.
/// </content>
public sealed partial class TestGame
{
    /// <summary>How high above its cells a thing is tried.</summary>
    private static readonly float[] Heights = [0, 0.4f, 1, 2];

    /// <summary>In frames. If the view hasn't come nearer for so long, it goes no further.</summary>
    private const int MostHalts = 8;

    private static CameraComponent Camera => ParkInputComponent.Instance.CameraComponent;

    /// <summary>What he is doing, if he is placing or moving one thing.</summary>
    private MoveEntityInputMode? Placing => Service<IInputManager>().GetCurrentInputMode() as MoveEntityInputMode;

    private IEntityManager Entities => Service<IInstanceManager>().Current.EntityManager;

    /// <summary>All things of a template in the park that is shown.</summary>
    public IReadOnlyList<GameEntity> Things(string template) =>
        [.. Entities.GetEntities().Where(thing => thing.GetModule<ParkObjectDataProvider>()?.TemplateName == template)];

    /// <summary>The only one of its template.</summary>
    public GameEntity Thing(string template) => Assert.Single(Things(template));

    /// <summary>The one that covers a cell.</summary>
    public GameEntity Thing(string template, int x, int y) =>
        Assert.Single(Things(template), thing => thing.Spatial.Occupies(Cell.GetCell(x, y)));

    public void Click(GameEntity thing) => Player.Click(Reach(thing));

    /// <summary>Clicks on a cell, or so that what he is placing comes to stand with its corner there.</summary>
    /// <param name="x">Of the cell.</param>
    /// <param name="y">Of the cell.</param>
    /// <param name="height">Of what he places there. On a plinth he aims higher.</param>
    public void Click(int x, int y, float height = 0) => Player.Click(Reach(Cell.GetCell(x, y), height));

    /// <summary>Presses on a thing for as long as it takes to pick it up, and lets go.</summary>
    public void Hold(GameEntity thing, double seconds = 0.8)
    {
        var pixel = Reach(thing);
        Player.Point(pixel);
        Player.Hold(pixel, seconds);
    }

    /// <summary>The pin that floats above a thing, also if it is out of sight.</summary>
    public static Pin? PinOf(GameEntity thing) =>
        thing.GetModule<PinModule>() is { } pins ? PinUIRenderManager.Instance!.PinOf(pins) : null;

    /// <summary>Whether a thing could be clicked now, without scrolling.</summary>
    public bool CanClick(GameEntity thing) => Aim(thing).Pixel is not null;

    /// <summary>The same for what is no thing of the player's, at a place where he would point at it.</summary>
    public bool CanClick(SceneObject target, Vector3 place) => Aim(place).Pixel is { } pixel && Within(Canvases.Behind!(pixel), target);

    /// <summary>All that does something if it is clicked.</summary>
    public IEnumerable<GameEntity> ThingsToClick => Entities.GetEntities().Where(static thing => thing.HasModule<EntityInteractionModule>());

    /// <summary>Where the player could click on a thing now, without scrolling.</summary>
    public Vector2? SpotOn(GameEntity thing) => Aim(thing).Pixel;

    /// <summary>Whether the pin that floats above a thing could be clicked now, without scrolling.</summary>
    public bool CanClickPin(GameEntity thing) => PinsOf(thing).Any(pin => Aim(pin).Pixel is not null);

    /// <summary>Clicks on the pin that floats above a thing.</summary>
    public void ClickPin(GameEntity thing)
    {
        LookAt(thing.Spatial.CenterCell, unless: () => CanClickPin(thing));
        Player.Click(Reach($"the pin of {NameOf(thing)}", () => PinsOf(thing)));
    }

    /// <summary>Takes a thing of the park where it stands, and lets go on a cell.</summary>
    public void Drag(GameEntity thing, int x, int y)
    {
        var goal = Cell.GetCell(x, y);
        LookAt(Between([thing.Spatial.CenterCell, goal]), unless: () => Aim(thing).Pixel is not null && Aim(goal).Pixel is not null);
        Carry(Press(Reach(NameOf(thing), () => Aim(thing))), [goal]);
    }

    /// <summary>Pulls what shows these words or has this name out of its list, and lets go with its corner on a cell.</summary>
    public void Drag(string words, int x, int y) => Drag($"\"{words}\"", () => Find(words), Cell.GetCell(x, y));

    public void Drag(Element element, int x, int y) => Drag(element.Object.Name, () => [element], Cell.GetCell(x, y));

    /// <summary>Pulls it out of its list, and lets go wherever there is park behind the window.</summary>
    public void DragOut(string words)
    {
        var from = Reach($"\"{words}\"", () => Find(words));
        Player.Drag(from, new(from.X + MathF.CopySign(Canvases.Width / 3f, Canvases.Width / 2f - from.X), Canvases.Height / 2f), 0.4);
    }

    /// <summary>Presses on the first cell, goes in straight lines over the others, and lets go on the last.</summary>
    public void Sweep(params (int X, int Y)[] way) => Sweep(way, holding: 0);

    /// <summary>The same, but rests on the first cell for as long as it takes to pick something up.</summary>
    public void HoldAndSweep(params (int X, int Y)[] way) => Sweep(way, holding: 0.8);

    /// <summary>Scrolls until a cell is in the middle of the window, or the view goes no further.</summary>
    public void LookAt(int x, int y) => LookAt(Cell.GetCell(x, y), unless: () => false);

    private void LookAt(Cell cell, Func<bool> unless)
    {
        if (unless()) return;
        Scroll(Key.Left, Key.Right, way => way.X);
        Scroll(Key.Down, Key.Up, way => way.Z);

        void Scroll(Key back, Key forth, Func<Vector3, float> along)
        {
            var (side, last, halts) = (MathF.Sign(Left()), float.MaxValue, 0);
            // It may still be on its way to something else.
            if (MathF.Abs(Left()) > 1)
                Player.Keep(side < 0 ? back : forth, () =>
                    side * Left() > 0.5f && (halts = last - (last = side * Left()) > 0.01f ? 0 : halts + 1) < MostHalts);

            float Left() => along(Vector3.Transform(
                cell.CenterWorldPos() - Camera.GetCurrentWorldViewPosition(),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, -Camera.Rig.Yaw * MathF.PI / 180)));
        }
    }

    private void Drag(string what, Func<IEnumerable<Element>> candidates, Cell goal)
    {
        LookAt(goal, unless: () => Aim(goal).Pixel is not null);
        var from = Press(Reach(what, candidates));
        // Along its list, the list would follow the pointer.
        if (Canvases.At(from)?.FindAbove<ScrollView>() is { } list)
        {
            var inward = new Vector2(Canvases.Width, Canvases.Height) / 2 - from;
            var aside = list.Horizontal ? new Vector2(0, MathF.CopySign(1, inward.Y)) : new Vector2(MathF.CopySign(1, inward.X), 0);
            Player.Point(from += aside * Canvases.Height / 8);
        }
        Carry(from, [goal], hangs: true);
    }

    private void Sweep((int X, int Y)[] way, double holding)
    {
        var cells = way.Select(cell => Cell.GetCell(cell.X, cell.Y)).ToList();
        LookAt(Between(cells), unless: () => cells.TrueForAll(cell => Aim(cell).Pixel is not null));
        var hangs = Placing is { FollowsPointer: true };
        var from = Press(Reach($"the cell {cells[0]}", () => Aim(hangs ? SpotFor(cells[0]) : cells[0])));
        if (holding > 0) Run(holding);
        Carry(from, cells[1..], hangs);
    }

    private Vector2 Press(Vector2 pixel)
    {
        Player.Point(pixel);
        Player.Down(pixel);
        return pixel;
    }

    /// <summary>Goes in steps that leave out no cell. The goal is aimed at anew on the way, for the view may move.</summary>
    /// <param name="at">Where he begins.</param>
    /// <param name="way">Where he goes.</param>
    /// <param name="hangs">What he carries is new, and hangs on the pointer by its middle as soon as it is there.</param>
    private void Carry(Vector2 at, IEnumerable<Cell> way, bool hangs = false)
    {
        foreach (var cell in way)
        {
            var start = Camera.View.Ray(at).Ground() ?? Goal();
            var steps = Math.Clamp((int)(2 * Vector3.Distance(start, Goal())), 4, 100);
            for (var step = 1; step <= steps; step++) Player.Point(at = Vector2.Lerp(at, PixelOf(Goal()), 1f / (steps - step + 1)));
            // What is carried may lie under the pointer itself, so only the edge of the screen is in the way.
            if (!OnScreen(at)) Fail($"The player can't reach the cell {cell}: it is off the screen.");

            Vector3 Goal() => (hangs ? SpotFor(cell) : cell).CenterWorldPos() with { Y = 0 };
        }
        Player.Up(at);
    }

    private Vector2 Reach(GameEntity thing)
    {
        LookAt(thing.Spatial.CenterCell, unless: () => Aim(thing).Pixel is not null);
        return Reach(NameOf(thing), () => Aim(thing));
    }

    private Vector2 Reach(Cell cell, float height)
    {
        LookAt(cell, unless: () => Aim(SpotFor(cell), height).Pixel is not null);
        // What follows the pointer gets out of the way by itself.
        if (PixelOf(SpotFor(cell).CenterWorldPos() with { Y = height }) is var pixel && OnScreen(pixel)) Player.Point(pixel);
        return Reach($"the cell {cell}", () => Aim(SpotFor(cell), height));
    }

    /// <summary>
    /// The cell to point at for a cell that was named. What is being placed goes to the pointer with its middle, but is thought of by its
    /// corner.
    /// </summary>
    private Cell SpotFor(Cell cell) =>
        Placing?.AnchorUnder(cell) is { } anchor ? cell.Translated(cell.X - anchor.X, cell.Y - anchor.Y) : cell;

    private Target Aim(Cell cell, float height = 0) =>
        Target.First(Spots.Select(spot => Aim(new Vector3(cell.X + spot.X, height, cell.Y + spot.Y))));

    private Target Aim(GameEntity thing) => thing.Disposed ? Target.Not("is gone") : Target.First(
        from height in Heights
        from place in PlacesOf(thing)
        let target = Aim(place with { Y = ParkHeights.Of(thing) + height })
        select target.Pixel is not { } pixel ? target
            : ThingAt(pixel, thing) is var found && found == thing ? target
            : Target.Not(found is null ? "takes no clicks" : $"is covered by {NameOf(found)}"));

    /// <summary>The middles of its cells, from the inside out. Who walks about may be well beside that of his own, or have none.</summary>
    private static IEnumerable<Vector3> PlacesOf(GameEntity thing)
    {
        if (thing.HasModule<AgentModule>() && thing.Renderer is MeshRenderModule { TemplateInstance: { } figure } && figure.Exists())
            yield return figure.Transform.Position;
        foreach (var cell in thing.Spatial.OccupiedCells.OrderBy(cell => cell.DistanceSqr(thing.Spatial.CenterCell)))
            yield return cell.CenterWorldPos();
    }

    private Target Aim(Vector3 point) =>
        Camera.View.ToScreen(point).Z < Camera.View.Near || !OnScreen(PixelOf(point)) ? Target.Not("is off the screen")
        : Canvases.At(PixelOf(point)) is { } top ? Target.Not($"is covered by {top}")
        : new Target(PixelOf(point));

    /// <summary>What a click would select. Something that is only being placed can be taken as well.</summary>
    private GameEntity? ThingAt(Vector2 pixel, GameEntity wanted)
    {
        if (Canvases.Behind!(pixel)?.FindAbove<GameEntityComponent>()?.GameEntity is { } shown && Counts(shown)) return shown;
        return ParkHeights.Under(Camera.View.Ray(pixel)) is { } ground
            ? Entities.GetEntitiesAt(ground.FromWorldToCell()).FirstOrDefault(Counts) : null;

        bool Counts(GameEntity thing) => thing == wanted || thing.HasModule<EntityInteractionModule>();
    }

    private static IEnumerable<Element> PinsOf(GameEntity thing) =>
        PinOf(thing) is { Object.Active: true } pin ? [pin.Object.Find<Element>()!] : [];

    private static Vector2 PixelOf(Vector3 point) => Camera.View.ToScreen(point).AsVector2();

    private static Cell Between(List<Cell> cells) =>
        Cell.GetCell((cells.Min(cell => cell.X) + cells.Max(cell => cell.X)) / 2,
            (cells.Min(cell => cell.Y) + cells.Max(cell => cell.Y)) / 2);

    public static string TemplateOf(GameEntity thing) => thing.GetModule<ParkObjectDataProvider>()?.TemplateName ?? "thing";

    public static string NameOf(GameEntity thing) => $"the {TemplateOf(thing)} at {thing.Spatial.Cell}";
}
