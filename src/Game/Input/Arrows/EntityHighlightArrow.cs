/*
 * Places an arrow over one entity and works out its size and offset on screen. Setting Entity
 * reads the position once; GetWorldPosition reads it anew only while IsMovingEntity is set. The
 * bounce comes from RenderComponent, so that has to be set before the offset is asked for.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Input.Arrows;

/// <summary>Points down at an entity.</summary>
public class EntityHighlightArrow : MoveToSceneObject
{
    /// <summary>Its size when the camera is farthest away.</summary>
    private const float FarScale = 0.75f;

    public GameEntity Entity
    {
        get;
        set
        {
            field = value;
            RenewWorldPosition();
        }
    } = null!;

    public EntityHighlightRenderComponent RenderComponent { get; set; } = null!;

    /// <summary>It looks in each frame where the entity is.</summary>
    public bool IsMovingEntity { get; set; }

    /// <summary>
    /// Zoom 0 gives 0.75, 0.5 gives 0.875 and 1 gives 1; without a camera component the arrow has
    /// its full size.
    /// </summary>
    protected override float Scale => float.Lerp(FarScale, 1, CameraComponent?.Zoom ?? 1);

    protected override float Headroom => PlatesHeight;

    protected override bool WaitsBelowHeadroom => true;

    protected override bool StaysWhole => true;

    protected override bool ShowsInSight => !Entity.Disposed;

    public void RenewWorldPosition()
    {
        // A pin position goes before the cells. With neither pins nor a spatial, the last position
        // stays.
        if (Entity.GetModule<PinModule>() is { } pins) WorldPosition = pins.GetPinPosition();
        else if (Entity.Spatial is { } spatial)
        {
            // The middle of its cell, such as (4.5, 7.5) for cell (4, 7), serves only while no
            // cells are occupied.
            var (x, y) = (spatial.X + 0.5f, spatial.Y + 0.5f);
            if (spatial.OccupiedCells.Count > 0) spatial.OccupiedCells.CalcBarycenter(out x, out y);
            WorldPosition = new(x, 0, y);
        }
    }

    protected override Vector3 GetWorldPosition()
    {
        if (!IsMovingEntity) return WorldPosition;
        RenewWorldPosition();
        if (Entity.Renderer is not MeshRenderModule { TemplateInstance: var shown } || !shown.Exists()) return WorldPosition;
        // From near, an arrow that points at its feet would hide an animal.
        return shown.Find<BoxCollider>() is { } body ? WorldPosition with { Y = body.WorldBounds.High.Y } : WorldPosition;
    }

    /// <summary>
    /// Scaling the sum makes the bounce and the manual offset shrink together with the arrow.
    /// </summary>
    protected override Vector2 GetScreenSpaceOffset() => Scale * new Vector2(ManualOffsetX, RenderComponent.YOffset + ManualOffsetY);

    protected override void OnAwake()
    {
        base.OnAwake();
        DoScale = DisableIfInvisble = true;
    }
}
