using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>
/// The base of the modes in which the player has a bucket, a sponge or a pill in his hand. It hangs on the pointer until the session ends,
/// and works wherever it is held, whether a button is down or not. Only its targets are reached, also behind other things.
/// </summary>
/// <param name="hint">The key of what the advisor says meanwhile.</param>
public abstract class CareDragMode(
    DragDropManager manager, object draggedObject, DragDropControle controle, CareSession session, string? hint)
    : DragDropDragMode(manager, draggedObject, controle), IPointerFollowingInputMode
{
    /// <summary>Seconds in which a bucket or a bottle tips over and back.</summary>
    protected const float TiltTime = 0.5f;

    /// <summary>Pixels between the places at which the way is looked at: a quick hand jumps over whole animals.</summary>
    private const float Stride = 16;

    /// <summary>Canvas units: room for the arrow to bounce.</summary>
    private static readonly Vector3 AboveAnimals = new(0, 40, 0);

    private TrailsTracker? tracker;
    private MessageSubscriptionToken? token, pauseToken;
    private bool paused;

    public bool FollowsPointer => true;
    public override bool OutlivesWindows => true;
    public override bool PreventOutOfScreen => true;

    protected CareSession Session => session;

    /// <summary>What the tool is good for. It is theirs to take it or not.</summary>
    protected List<GameEntity> Targets { get; } = [];

    public override void Start()
    {
        session.RunBy(this);
        base.Start();
        // Beside the pointer, so that the player sees what it does.
        Manager.Cursor?.Pivot = new(0.2f, 0.15f);
        Bus.Publish(new HideAllWindowsMessage(this));
        if (hint is not null) Bus.Publish(new ShowHintMessage(this, new(hint, Loca.Get(hint))));
        token = Bus.Subscribe<AnimalNeedFulfilledMessage>(OnAnimalNeedFullfilled, session.Claim);
        pauseToken = Bus.Subscribe<ToggleCursorVisibilityMesssage>(message => paused = !message.visibility);
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(FollowPointer());
    }

    /// <summary>The tool is always under the pointer, so a drag moves it and never the view.</summary>
    public override bool IsHotZone(Cell cell) => true;

    public override void OnDrag(Gesture pointer) { }
    public override void OnEndDrag(Gesture pointer) => OnLetGo();

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (!down) OnLetGo();
    }

    /// <summary>The button has gone up or the finger is lifted. The tool stays in the hand.</summary>
    protected virtual void OnLetGo() { }

    /// <summary>The tool has served an animal.</summary>
    protected virtual void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message) { }

    /// <summary>Sends the deed. Nothing needs undoing if it is refused: the session sees to that.</summary>
    protected abstract override void CommitInternal();

    /// <summary>Uses the tool on what lies along a line of sight.</summary>
    /// <param name="moved">The hand isn't just resting there.</param>
    /// <returns>Whether there is anything.</returns>
    protected virtual bool Use(Ray ray, bool moved)
    {
        for (var i = 0; i < Targets.Count; i++)
        {
            if (Targets[i].Renderer is not MeshRenderModule { TemplateInstance: var shown } || !shown.Exists()) continue;
            if (shown.Find<BoxCollider>() is not { } collider || !ray.Passes(collider.WorldBounds)) continue;
            session.Touch(Targets[i]);
            return true;
        }
        return false;
    }

    protected void HideHint()
    {
        if (hint is not null) Bus.Publish(new HideHintMessage(this, hint));
    }

    /// <summary>Arrows point at the targets.</summary>
    protected void PointAtTargets()
    {
        Controle.HighlightsShown = true;
        Bus.Publish(new ShowEntityHighlightArrowsMessage(this, [.. Targets], [], [], AboveAnimals, movingEntities: true));
    }

    /// <summary>Those animals that have a mind for it run to the tool.</summary>
    /// <param name="trackerName">Under which the trails are known to the enclosure.</param>
    protected void Lure(string trackerName)
    {
        if (ParkInputComponent.Instance.GetCurrentCellOnHigherGround(ParkHeights.EnclosureFloor) is not { } cell) return;
        if (session.Enclosure.Owner is not { } enclosure || !enclosure.GetModule<BorderModule>()!.InnerCells.Contains(cell)) return;

        var target = new PositionTrackTarget(CrowdixBridge.MiddleOf(cell));
        if (tracker is not null) tracker.Target = target;
        else
        {
            tracker = new InteriorTrailsTracker(target, TrailsTracker.Behaviour.Always) { InteriorDepth = 0.5f };
            enclosure.GetModule<EnclosureStageModule>()!.AddTracker(trackerName, tracker);
        }
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        token?.Dispose();
        pauseToken?.Dispose();
        tracker?.Stop();
        HideHint();
        session.End();
    }

    private IEnumerator FollowPointer()
    {
        var (input, canvases) = (Manager.World.System<InputState>(), Manager.World.System<CanvasStage>());
        var last = input.Position;
        yield return null;
        while (!session.IsOver)
        {
            var (now, found) = (input.Position, false);
            // A popup may come at any time. The tool is laid aside for as long as it is there.
            var inHand = !paused && canvases.Front is null;
            Manager.Cursor?.Object.ActiveSelf = inHand;
            if (inHand && canvases.At(now) is null)
            {
                var view = ParkInputComponent.Instance.CameraComponent.View;
                var steps = Math.Max(1, (int)(Vector2.Distance(last, now) / Stride));
                for (var step = 1; step <= steps && !session.IsOver; step++)
                    found = Use(view.Ray(Vector2.Lerp(last, now, (float)step / steps)), moved: now != last);
            }
            if (!session.IsOver) Manager.Cursor?.ToggleHighlight(found);
            last = now;
            yield return null;
        }
    }
}
