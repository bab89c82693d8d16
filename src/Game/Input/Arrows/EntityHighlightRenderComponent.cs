/*
 * Keeps one set of arrows, which each ShowEntityHighlightArrowsMessage replaces with new ones for
 * its three groups. OnUpdate moves the one offset that the arrows read through their
 * RenderComponent, and OnLateUpdate then places them with it. The name given to an arrow's object
 * decides whether TargetAt may return its entity. A park switch or the end of the application
 * clears the set.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Input.Arrows;

/// <summary>Shows the arrows over what the player can choose. They all bounce together.</summary>
public sealed class EntityHighlightRenderComponent : ViewModelBehavior
{
    /// <summary>The name of the arrows that say yes.</summary>
    private const string Takes = "hasSpace";

    /// <summary>
    /// The offset runs from 0 to -22.5 after half a second and is back at 0 after a whole one.
    /// </summary>
    private const float YStartVelocity = -90, YStartOffset = 0, YAceleration = 180;

    public Template? ArrowTemplate, YellowArrowTemplate, RedArrowTemplate;

    private readonly List<EntityHighlightArrow> visibleArrows = [];
    private float yVelocity = YStartVelocity;

    public bool ShowRedArrows { get; set; } = true;
    public bool ShowYellowArrows { get; set; } = true;

    /// <summary>Where the arrows are in their bounce, in canvas units.</summary>
    public float YOffset { get; private set; } = YStartOffset;

    public void ResetAnimation() => (YOffset, yVelocity) = (YStartOffset, YStartVelocity);

    /// <summary>What the arrow under a pixel of the window points at, if that takes it. Another arrow may hang before one that does.</summary>
    public GameEntity? TargetAt(Vector2 pixel) => visibleArrows.Find(arrow =>
        arrow.Object is { Active: true, Name: Takes } && arrow.Object.Find<Element>()!.Holds(pixel))?.Entity;

    protected override void Init()
    {
        base.Init();
        ListenTo<ShowEntityHighlightArrowsMessage>(Show);
        ListenTo<ParkSwitchingMessage>(_ => Clear());
        ListenTo<DeInitializeApplicationMessage>(_ => Clear());
    }

    protected override void OnUpdate(float seconds)
    {
        // Half of the gain in speed counts for this step, so the curve doesn't depend on the frame
        // rate: one step of 0.5 seconds gives (-90 + 45) * 0.5 = -22.5, as many small ones do.
        YOffset += (yVelocity + YAceleration * seconds / 2) * seconds;
        yVelocity += YAceleration * seconds;
        // What a long frame overshoots is dropped, and each bounce starts from the same values.
        if (YOffset > YStartOffset) ResetAnimation();
    }

    protected override void OnLateUpdate(float seconds)
    {
        foreach (var arrow in visibleArrows) arrow.UpdatePosition();
    }

    private void Show(ShowEntityHighlightArrowsMessage message)
    {
        // This comes before any group is looked at, so a message with empty lists just removes the
        // arrows.
        Clear();
        PointAt(message.GoodEntities, ArrowTemplate, Takes);
        if (ShowYellowArrows) PointAt(message.MedEntities, YellowArrowTemplate, "hasNoSpace");
        if (ShowRedArrows) PointAt(message.BadEntities, RedArrowTemplate, "notPossible");

        void PointAt(IEnumerable<GameEntity>? entities, Template? template, string name)
        {
            if (entities is null || template is null) return;
            foreach (var entity in entities)
            {
                var arrow = template.Create(Object).Find<EntityHighlightArrow>()!;
                (arrow.Object.Name, arrow.RenderComponent, arrow.Entity) = (name, this, entity);
                (arrow.ManualOffsetX, arrow.ManualOffsetY) = ((int)message.Offset.X, (int)message.Offset.Y);
                arrow.IsMovingEntity = message.MovingEntities;
                // The entity, the offsets and the render component must be set by now, as the
                // position is worked out from them.
                arrow.UpdatePosition();
                visibleArrows.Add(arrow);
            }
        }
    }

    private void Clear()
    {
        // Objects and list go together, or OnLateUpdate would go on placing destroyed arrows.
        foreach (var arrow in visibleArrows) arrow.Object.Destroy();
        visibleArrows.Clear();
    }
}
