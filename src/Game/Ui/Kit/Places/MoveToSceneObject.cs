using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>
/// Keeps an element of the canvas over a point of the park: a menu around a thing, a pin, floating words. Its owner calls
/// <see cref="UpdatePosition"/> once all has moved. A subclass says which point it is, and how large the element is.
/// </summary>
public class MoveToSceneObject : Component
{
    /// <summary>So much of what hangs below the point may leave the canvas, in units.</summary>
    private const float Slack = 25;

    /// <summary>How far the plates with the player's level and money reach down from the top of the canvas, in units.</summary>
    protected const float PlatesHeight = 76;

    private Element element = null!;
    private bool visible = true;
    private float lastScale;

    /// <summary>How far the element lies from the point, in canvas units before it is scaled.</summary>
    public int ManualOffsetX { get; set; }
    public int ManualOffsetY { get; set; }

    public Vector3 WorldPosition { get; set; }

    /// <summary>While the point is out of sight, the element waits at the rim of the window.</summary>
    public bool DoKeepInBounds { get; set; }

    /// <summary>Where the element stands on the canvas, or would stand if it were shown.</summary>
    public Vector2 Place { get; private set; }

    public bool IsPointInSight { get; private set; }

    /// <summary>Otherwise the element has been left where it was.</summary>
    protected bool IsInSight => visible;

    /// <summary>Near the rim of the window, the element moves aside so that all of it is seen.</summary>
    protected virtual bool StaysWhole => DoKeepInBounds;

    protected virtual float Scale => 1;

    /// <summary>
    /// A strip at the top of the canvas that the element keeps clear of, in units. If most of the element would lie behind it, its point is
    /// out of sight. Without such a strip, the element may also leave the canvas.
    /// </summary>
    protected virtual float Headroom => 0;

    /// <summary>It waits below that strip instead, as long as its point is on the canvas.</summary>
    protected virtual bool WaitsBelowHeadroom => false;

    /// <summary>The element grows and shrinks with <see cref="Scale"/>.</summary>
    protected bool DoScale { get; set; }

    /// <summary>The whole object is switched off while the point is out of sight.</summary>
    protected bool DisableIfInvisble { get; set; }

    /// <summary>Off for what only points the way to something out of sight.</summary>
    protected virtual bool ShowsInSight => true;

    /// <summary>The camera of the park, on whose distance a scale can depend.</summary>
    protected CameraComponent? CameraComponent => World.System<RenderStage>().MainCamera?.Object.Find<CameraComponent>();

    /// <summary>The camera glides to the point.</summary>
    public void Focus() => ServiceLocator.GetService<IMessageBus>().Publish(new FocusTransformMessage(GetWorldPosition(), null, this));

    /// <param name="forceUpdate">It is switched on or off even if nothing has changed.</param>
    public virtual void UpdatePosition(bool forceUpdate = false)
    {
        if (element.Canvas is not { } canvas || World.System<RenderStage>().MainCamera is not { } camera) return;
        var seen = camera.ToViewport(GetWorldPosition());
        var point = new Vector2(seen.X * canvas.Width, seen.Y * canvas.Height);
        var lowest = point.Y + Scale * (ManualOffsetY - Slack);
        var place = point + GetScreenSpaceOffset();
        IsPointInSight = seen.Z > 0 && point.X > 0 && point.X + Scale * ManualOffsetX < canvas.Width && lowest > 0 && lowest < canvas.Height
            && (Headroom == 0 || WaitsBelowHeadroom || MiddleAt(place) < canvas.Height - Headroom);
        Place = StaysWhole ? Within(canvas, place) : Headroom > 0 ? BelowHeadroom(canvas, place) : place;
        var isVisible = IsPointInSight ? ShowsInSight : DoKeepInBounds;
        if (isVisible != visible || forceUpdate)
        {
            visible = isVisible;
            if (DisableIfInvisble) Object.ActiveSelf = visible;
        }
        if (!visible) return;
        element.Position = Place;
        if (!DoScale || Scale == lastScale) return;
        lastScale = Scale;
        Transform.LocalScale = new Vector3(lastScale);
    }

    protected virtual Vector3 GetWorldPosition() => WorldPosition;

    protected virtual Vector2 GetScreenSpaceOffset() => Scale * new Vector2(ManualOffsetX, ManualOffsetY);

    protected virtual void OnAwake()
    {
        element = Object.Find<Element>()!;
        element.AnchorMin = element.AnchorMax = Vector2.Zero;
        element.Free = true;
    }

    protected sealed override void OnCreate() => OnAwake();

    protected override void OnEnable() => visible = true;

    private Vector2 Within(CanvasRoot canvas, Vector2 place)
    {
        var size = Scale * new Vector2(element.Width, element.Height);
        var corner = new Vector2(canvas.Width, canvas.Height) - size * (Vector2.One - element.Pivot);
        return BelowHeadroom(canvas, Vector2.Clamp(place, size * element.Pivot, corner));
    }

    private float MiddleAt(Vector2 place) => place.Y + Scale * element.Height * (0.5f - element.Pivot.Y);

    private Vector2 BelowHeadroom(CanvasRoot canvas, Vector2 place) =>
        place with { Y = MathF.Min(place.Y, canvas.Height - Headroom - Scale * element.Height * (1 - element.Pivot.Y)) };
}
