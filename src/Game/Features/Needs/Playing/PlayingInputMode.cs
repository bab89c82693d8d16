using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>
/// Runs while the player plays with the animals of an enclosure. A click throws the ball somewhere, a swipe from near it throws it that
/// way, and the animals run after it. Bubbles are clicked one by one.
/// </summary>
public class PlayingInputMode(ToyGame game) : InputMode
{
    private const string Hint = "hint_playing_input_mode", TrackerName = "playerTracker";

    /// <summary>The square of how many cells from the ball a swipe may begin.</summary>
    private const double HotDistanceSqr = 14.01;

    private Cell? referenceCell;
    private TrailsTracker? tracker;

    public override bool ShouldScrollAtBorder => true;

    protected ToyGame Game => game;
    protected static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    public override void Start()
    {
        game.Session.RunBy(this);
        Bus.Publish(new HideAllWindowsMessage(this));
        Bus.Publish(new ShowHintMessage(this, new(Hint, Loca.Get(game.HasBubbles ? "hint_playing_input_mode_bubbles" : Hint))));
        foreach (var animal in game.Players) animal.CheerUp();
    }

    public override bool IsHotZone(Cell cell) =>
        game.Toys.Any(toy => toy.HotCells?.Any(hot => hot.DistanceSqr(OnFloor(cell)) <= HotDistanceSqr) == true);

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (down) referenceCell = IsHotZone(cell) ? OnFloor(cell) : null;
        else if (referenceCell is { } from) ClickModule(OnFloor(cell).ToWorldPos() - from.ToWorldPos(), cell);
    }

    public override void OnClicked(Cell cell)
    {
        if (referenceCell is null) ClickModule(Vector3.Zero, cell);
        referenceCell = null;

        // Glass and fish are in front of the bubbles, and would take the click.
        var ray = ParkInputComponent.Instance.CameraComponent.View.Ray(World.Current.System<InputState>().Position);
        if (game.Toys.OfType<PlayBubblesModule>().FirstOrDefault(toy => !toy.HasBurst && ray.Passes(toy.Column)) is { } bubbles)
            Burst(bubbles);
    }

    /// <summary>Tells the panel that a toy has been played with.</summary>
    protected virtual void OnPlayed(PlayBallModule toy)
    {
        if (game.Players.FirstOrDefault() is { } first) Bus.Publish(new PlayedWithEnclosureMessage(toy, first));
    }

    /// <summary>Tells the server.</summary>
    protected virtual void Send() => new PlayWithAnimalsCommand(game.Session.Enclosure).Execute();

    protected override void CommitInternal()
    {
        if (game.IsDone)
        {
            Send();
            foreach (var animal in game.Players) animal.Perform(AnimalDataProvider.HappyAnimation);
        }
        Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: false, game.Session.Need, game.Patient, game.Session.Enclosure));
    }

    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        tracker?.Stop();
        Bus.Publish(new HideHintMessage(this, Hint));
        game.Session.End();
    }

    /// <summary>Indoors the floor is raised, so the pointer is over another cell of it than of the ground.</summary>
    private static Cell OnFloor(Cell onGround) => ParkHeights.EnclosureFloor == 0
        ? onGround : ParkInputComponent.Instance.GetCurrentCellOnHigherGround(ParkHeights.EnclosureFloor) ?? onGround;

    private void ClickModule(Vector3 direction, Cell cell)
    {
        if (game.Toys.FirstOrDefault(toy => !toy.Disabled && toy.AcceptClick(cell)) is not { } ball) return;

        // Thrown against the fence, it comes back somewhere.
        if (direction == Vector3.Zero || !ball.FindCellInDirection(direction)) game.FindPlace(ball);
        ball.MoveToFreeSpace(initial: false);
        UpdateTracker(ball);
        ball.PlaySound();
        OnPlayed(ball);
    }

    private void Burst(PlayBubblesModule bubbles)
    {
        if (!bubbles.Clicked()) return;
        bubbles.PlaySound();
        Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(bubbles.Column.Middle, default, "BubblesBurst")));
        UpdateTracker(bubbles);
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(CountWhenEmpty());

        IEnumerator CountWhenEmpty()
        {
            yield return Wait.Until(() => game.Session.IsOver || !bubbles.IsActive);
            if (!game.Session.IsOver) OnPlayed(bubbles);
        }
    }

    private void UpdateTracker(IPlayModule toy)
    {
        if (toy.NextCell is not { } cell) return;
        foreach (var animal in game.Players) animal.CheerUp();

        tracker?.Stop();
        tracker = new PerimeterTrailsTracker(new PositionTrackTarget(CrowdixBridge.MiddleOf(cell)), TrailsTracker.Behaviour.Always);
        tracker.OnActorReachedTarget += static (_, actor) =>
            (actor as AnimalMotionModule)?.Owner.GetModule<AnimationModule>()?.PlayAnimation(AnimalDataProvider.HappyAnimation, false);
        toy.Enclosure.Owner.GetModule<EnclosureStageModule>()!.AddTracker(TrackerName, tracker);
    }
}
