/*
 * Runs one petting from the press to the release, or until its time is up. Start clears the
 * agent's jobs, loops the happy animation, outlines the animal and launches two coroutines: Stroke
 * brings hearts and a sound, StopSoon ends the mode after a second or two. A release or StopSoon
 * commits, and CommitInternal then chooses by park between a message, a counted petting and a
 * fulfilled need. CleanUp takes back the outline, the job and the zoom, while the context menus
 * stay suppressed until StopSoon has seen the button released.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Features.Animals.Petting;

/// <summary>Runs for the second or two in which the player pets an animal: it jumps for joy, and each stroke brings more hearts.</summary>
/// <param name="shouldZoom">The camera comes near.</param>
public class PetAnimalInputMode(AnimalPetModule pet, IInputManager manager, IMessageBus bus, bool shouldZoom) : InputMode
{
    private const float OutlineWidth = 0.025f;

    /// <summary>Seconds. Strokes that follow faster are one.</summary>
    private const double StrokeTime = 0.3;

    private static readonly Vector4 OutlineColour = new(1, 0.478f, 0.478f, 1);

    private readonly AnimalDataProvider animal = pet.Animal;
    /// <summary>
    /// Kept from the start, so that AvoidMenus lifts the suppression on the same enclosure it was
    /// set on. Null for an animal without a home.
    /// </summary>
    private readonly EnclosureDataProvider? home = pet.Animal.Home?.DataProvider;
    private readonly AgentModule? agent = pet.Owner.GetModule<AgentModule>();
    /// <summary>
    /// Held in a field because CleanUp has to end this very job through DoneForced.
    /// </summary>
    private readonly LoopAnimationJob joy = new(AnimalDataProvider.HappyAnimation, loops: 0);
    private bool started, stroking;

    /// <summary>The first that the pointer has moved to.</summary>
    private Cell? startCell;

    public AnimalDataProvider Animal => animal;
    public override bool ShouldScrollAtBorder => false;

    private static InputState Pointer => World.Current.System<InputState>();
    private static ICoroutineStarter Routines => ServiceLocator.GetService<ICoroutineStarter>();

    public override void Start()
    {
        started = true;
        bus.Publish(new FocusMessage(pet.Owner.Spatial.Cell, this));
        if (shouldZoom) bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, 1));
        agent?.ClearJobs();
        agent?.WaitForInteraction(false);
        agent?.AddBehaviourJob(joy);
        AvoidMenus(true);
        Outline(OutlineWidth);
        animal.PlaySound();
        Routines.StartCoroutine(Stroke());
        Routines.StartCoroutine(StopSoon());
    }

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (!down) manager.StopInputMode(InputModeStop.Commit);
    }

    /// <summary>Each move counts, not only one to another cell: from near, a small animal is stroked within one.</summary>
    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        // Moves that come before Start or after CleanUp are ignored, so they can't begin a stroke
        // outside the mode.
        if (!started) return;
        if (changed) startCell ??= cell;
        // The flag stroking lets one stroke run at a time. After a stroke begins, a move 0.1
        // seconds later adds nothing, while one after 0.3 seconds brings new hearts if the pointer
        // is on the animal.
        if (!stroking && IsUnderPointer()) Routines.StartCoroutine(Stroke());
    }

    protected override void CommitInternal()
    {
        // An animal that has lost its owner is neither counted nor has its need fulfilled.
        if (animal.Owner is null) return;
        // At a friend's, only the little game wants to know.
        if (!ServiceLocator.GetService<IInstanceManager>().IsOwn)
            bus.Publish(new AnimalNeedFulfilledMessage(this, animal, NeedType.Pet_Rehab));
        else if (!BaseParkManager.InRehab) new PetAnimalCommand(animal).Execute();
        // Somebody of the staff may have been faster.
        else if (pet.HasNeed)
        {
            // The command goes first, so whoever hears the message finds it already executed.
            new AnimalNeedCommand([animal], NeedType.Pet_Rehab).Execute();
            bus.Publish(new AnimalNeedFulfilledMessage(this, animal, NeedType.Pet_Rehab));
        }
    }

    protected override void CancelInternal() { }

    protected override void CleanUp()
    {
        started = false;
        joy.DoneForced = true;
        pet.IsHandlingNeed = animal.IsHandlingNeed = false;
        Outline(0);
        if (animal.Owner is not null)
        {
            agent?.ClearJobs();
            animal.Owner.GetModule<AnimationModule>()!.WaitAndPlayAnimation(AnimalDataProvider.HappyAnimation);
        }
        bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT));
    }

    private IEnumerator Stroke()
    {
        stroking = true;
        pet.PlayEffect();
        animal.PlaySound("animal_pet");
        yield return Wait.Seconds(StrokeTime);
        stroking = false;
    }

    /// <summary>It outlasts the mode, so that the click with which the player lets go at last opens no menu.</summary>
    private IEnumerator StopSoon()
    {
        yield return Wait.Seconds(1);
        // A pointer that has moved and is still in its first cell earns a second more, two in all.
        // If it has not moved to any cell, or has gone on to another, the mode ends after one.
        if (started && startCell is not null && CurrentCell == startCell) yield return Wait.Seconds(1);
        // A release may have ended this mode during the wait. Without the comparison, another mode
        // that has begun since would be stopped instead.
        if (manager.GetCurrentInputMode() == this) manager.StopInputMode(InputModeStop.Commit);
        bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: false, NeedType.Pet_Rehab, null));
        while (Pointer.Held(PointerButton.Left)) yield return null;
        AvoidMenus(false);
    }

    private bool IsUnderPointer()
    {
        // The ray from the camera through the pointer is tested against the animal's box collider.
        // Without a figure or a collider it counts as a miss.
        var ray = ParkInputComponent.Instance.CameraComponent.View.Ray(Pointer.Position);
        return animal.Figure?.Find<BoxCollider>()?.Hit(ray) is not null;
    }

    private void AvoidMenus(bool avoid)
    {
        animal.AvoidContextMenuWhenHandled = avoid;
        home?.AvoidContextMenuWhenHandled = avoid;
    }

    private void Outline(float width)
    {
        if (animal.Figure is not { } figure) return;
        Coat.Change(figure, coat =>
        {
            coat.Set(MaterialProperty.Outline, width);
            coat.Set(MaterialProperty.OutlineColour, OutlineColour);
        });
    }
}
