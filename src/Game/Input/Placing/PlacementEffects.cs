using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Grounds;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>What is seen of an entity while it is placed: one looks through it, and it drops, swings round and raises dust.</summary>
public sealed class PlacementEffects(GameEntity entity)
{
    private const float DropHeight = 1, FallTime = 0.15f, SquashTime = 0.15f, RiseTime = 0.3f, TurnTime = 0.25f, PunchTime = 1;

    private static readonly Material Free = Ghost("ghost", Theme.Colours.FreeCell, 0.12f, opacity: 0.75f);

    /// <summary>What is in its way is seen through it.</summary>
    private static readonly Material Taken = Ghost("ghost_taken", Theme.Colours.TakenCell, 0.45f, opacity: 0.4f);

    private static readonly Material Red = Ghost("HV Effects/Red Cutout", Theme.Colours.Red, 0.6f, opacity: 0.75f);

    private Material look = Material.Plain;
    private Tween? motion;

    /// <summary>The part that was built last.</summary>
    private SceneObject? Part => (entity.Renderer as MeshRenderModule)?.TemplateInstance;

    /// <summary>What holds all of its parts; none until they are there.</summary>
    private SceneObject? Root => Part.Exists() ? Part.FindAbove<GameEntityComponent>()?.Object : null;

    /// <summary>It is a ghost as long as it is placed, and a red one where it can't stay.</summary>
    public void ShowState(bool fits) => Wear(entity.CurrentState != GameEntityState.Placing ? Material.Plain : fits ? Free : Taken);

    /// <summary>It is red while it is marked for the bulldozer.</summary>
    public void ShowMarked(bool marked) => Wear(marked ? Red : Material.Plain);

    public void OnPartBuilt()
    {
        if (look != Material.Plain && Part is { } part) Dress(part);
    }

    /// <summary>Falls onto its cells, is squashed and springs back.</summary>
    public void Drop()
    {
        if (Root is not { } root) return;

        Rest();
        Lead(root, DropHeight, 0, FallTime, Easing.InCubic, height => Pose(height, 1 + height / 4), () =>
            Lead(root, 1, 0.5f, SquashTime, Easing.InOutCubic, tall => Pose(0, tall), () =>
                Lead(root, 0.5f, 1, RiseTime, Easing.OutCubic, tall => Pose(0, tall), Rest)));
    }

    /// <summary>Swings through the quarter turn that it has just made.</summary>
    /// <param name="tallest">How far it stretches meanwhile, in its own height.</param>
    public void Turn(float tallest = 2)
    {
        if (Root is not { } root) return;

        Rest();
        Lead(root, 1, tallest, PunchTime, Easing.Punch, tall => Pose(0, tall), Rest);
        if (root.FindBelow<GameObjectOffset>()?.Object is not { } model) return;

        model.CancelTweens();
        model.Transform.LocalAngles = new(0, -90, 0);
        model.TweenLocalRotation(Quaternion.Identity, TurnTime).Ease(Easing.OutSine);
    }

    public void RaiseDust()
    {
        if (Root is null) return;

        var (spatial, bus) = (entity.Spatial, ServiceLocator.GetService<IMessageBus>());
        var size = Math.Max(spatial.OccupiedCells.Bounds.Width, spatial.OccupiedCells.Bounds.Height);
        var middle = spatial.CenterCell.CenterWorldPos() + Vector3.UnitY * ParkHeights.Of(entity);
        bus.Publish(new EffectMessage(this, new EntityPlacementEffect(middle, size, "DustBurst")));
    }

    /// <summary>Stands still at once.</summary>
    public void Rest()
    {
        if (motion is null) return;

        motion.Cancel();
        motion = null;
        Pose(0, 1);
    }

    private void Lead(SceneObject root, float from, float to, float seconds, Easing easing, Action<float> step, Action then) =>
        motion = root.World.System<Tweens>().Start(root, from, to, seconds, step).Ease(easing).OnDone(then);

    private void Pose(float height, float tall)
    {
        if (Root?.Transform is not { } place) return;

        place.LocalPosition = place.LocalPosition with { Y = ParkHeights.Of(entity) + height };
        place.LocalScale = new Vector3(1, tall, 1) * entity.Spatial.Scale;
    }

    private void Wear(Material wanted)
    {
        if (look == wanted) return;

        look = wanted;
        if (Root is { } root) Dress(root);
    }

    private void Dress(SceneObject thing)
    {
        foreach (var model in thing.FindAllBelow<ModelRenderer>(hidden: true))
            if (model.Material is var worn && (worn == Material.Plain || worn == Free || worn == Taken || worn == Red))
                model.Material = look;
    }

    private static Material Ghost(string name, SKColor cover, float strength, float opacity)
    {
        var material = new Material(name, Blending.Ghost);
        material.Set(MaterialProperty.Colour, 0xFFFFFF, opacity);
        material.Set(MaterialProperty.Cover, (int)(uint)cover, strength);
        return material;
    }
}
