using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>While the player holds the pointer on an enclosure, a wind follows it there and the animals run after that.</summary>
/// <param name="effectHeight">That of the enclosure's floor.</param>
public sealed class AttractAnimalsInputMode(EnclosureStageModule stage, IInputManager manager, float effectHeight) : InputMode, IPinProvider
{
    /// <summary>Who hasn't moved further than this many cells after so many seconds is shown that he can.</summary>
    private const float HintDistance = 1.5f, HintDelay = 2;

    private readonly PinConfig hint = new("animal_run_info", PinBaseType.NoPinBase, lifeTime: 12)
    {
        IconName = Icons.ICON_HELP_ANIMAL_RUNNING, OffsetY = 90,
    };

    private TrailsTracker? tracker;
    private ParticleVisualEffect? pointerEffect;
    private Cell? startCell, here;

    public override bool ShouldScrollAtBorder => true;

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    private IEnumerable<AnimalAgentModule> Animals =>
        stage.Owner.GetModule<EnclosureContainerModule>()!.GetContainedModules<AnimalAgentModule>();

    public override void Start()
    {
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(ShowHintLater());
        foreach (var animal in Animals) animal.CancelCurrentJob();
    }

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (!down) manager.StopInputMode(InputModeStop.Commit);
    }

    public void ShowPin(PinConfig config)
    {
        config.PinProvider = this;
        if (PinUIRenderManager.Instance?.IsPinVisible(config) == false) Bus.Publish(new ShowPinMessage(this, config));
    }

    public void HidePin(PinConfig config)
    {
        config.PinProvider = this;
        if (PinUIRenderManager.Instance?.IsPinVisible(config) == true) Bus.Publish(new HidePinMessage(this, config));
    }

    public void PinClicked(PinConfig config) { }
    public float GetOffsetX() => 0;
    public float GetOffsetY() => 0;

    /// <summary>The hint stays with the pointer.</summary>
    public Vector3 GetPinPosition() => World.Current.System<RenderStage>().MainCamera is { } camera
        ? camera.ToWorld(Vector2.Min(World.Current.System<InputState>().Position, new(camera.Pixels.Right, camera.Pixels.Bottom)), 2)
        : Vector3.Zero;

    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        // Indoors the floor is raised, so the pointer is over another cell of it than of the ground.
        if (ParkInputComponent.Instance.GetCurrentCellOnHigherGround(effectHeight) is not { } at || at == here) return;
        here = at;
        if (stage.Owner?.GetModule<BorderModule>()?.InnerCells.Contains(at) != true) return;
        var middle = CrowdixBridge.MiddleOf(at);
        if (tracker is not null) tracker.Target = new PositionTrackTarget(middle);
        else
        {
            tracker = new InteriorTrailsTracker(new PositionTrackTarget(middle), TrailsTracker.Behaviour.Always) { InteriorDepth = 0.5f };
            stage.AddTracker(EnclosureStageModule.PlayerTracker, tracker);
        }
        // Whoever is called chooses in this very frame, and without a way would begin something else.
        tracker.Update(stage.Stage, dt: 0);
        startCell ??= at;
        // Those that had caught up with it have begun something else.
        foreach (var animal in Animals)
            if (animal.CurrentJob is PlayIdleJob or Features.Animals.Behaviours.FollowPathJob) animal.CancelCurrentJob();

        var place = new Vector3(middle.X, effectHeight, middle.Y);
        if (pointerEffect is not null) pointerEffect.UpdatePosition(place);
        else Bus.Publish(new EffectMessage(this, pointerEffect = new ParticleVisualEffect(place, Vector3.Zero, "PointerWind")));
        HidePin(hint);
    }

    protected override void CommitInternal() { }
    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        HidePin(hint);
        tracker?.Stop();
        pointerEffect?.Remove();
    }

    private IEnumerator ShowHintLater()
    {
        yield return Wait.Seconds(HintDelay);
        if (manager.GetCurrentInputMode() != this || here is not { } now || startCell is not { } start) yield break;
        if (new Vector2(now.X - start.X, now.Y - start.Y).Length() <= HintDistance) ShowPin(hint);
    }
}
