using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The timer of a need that a patient of the Animal Hospital has by itself.</summary>
public abstract class AnimalNeedModule : NeedModule, IEntityHeldDownHandler, IEntityDragOverHandler
{
    protected AnimalNeedModule(AnimalDataProvider animal, IMessageBus? messageBus, IInputManager inputManager, PinModule pins)
        : base(inputManager, messageBus, pins)
    {
        (Animal, Animals) = (animal, [animal]);
        NEED_PIN.OffsetY = 100;
        ToggleAnimals(HasNeed, showHappy: false);
    }

    public AnimalDataProvider Animal { get; }
    public override IEnumerable<AnimalDataProvider> Animals { get; }
    public override bool HasNeed => InHospital && DueTime?.isPast() == true;
    public override long NeedValue => DueTime?.GetRemainingSeconds() ?? 0;

    protected static bool InHospital => BaseParkManager.InRehab;

    /// <summary>It is due, and the player's hand hasn't been there yet.</summary>
    protected bool IsUnserved => HasNeed && Animal.Data.ActiveNeeds.GetValueOrDefault(NeedType);

    protected override EnclosureContainerModule? Container => Animal.EnclosureEntity?.GetModule<EnclosureContainerModule>();

    private EpochTime? DueTime => Animal.Data.Needs.TimeOf(NeedType);

    public override void SetNeed(EpochTime? time) => Animal.Data.Needs.SetTime(NeedType, time);

    public override void Accelerate()
    {
        ResetNeed();
        InputManager.StopInputMode(InputModeStop.Cancel);
    }

    public virtual void EntityHeldDown(Cell cell) { }

    public virtual void HandleDragOver(object? dragged) { }

    protected override void NeedPinClicked()
    {
        // Afterwards, for a panel that closes to make way for this one lets go of the animal.
        Bus.Publish(new ToggleAnimalNeedUIMessage(this, visible: true, NeedType, Animal, Container?.DataProvider));
        Animal.IsHandlingNeed = true;
    }

    /// <summary>The player's hand has been there, and it is glad. The timer runs on until the deed is sent.</summary>
    protected void Relieve()
    {
        Animal.ToggleNeed(NeedType, needActive: false, forceDefaultState: true, showHappyIfNeedInactive: false);
        Animal.Perform(AnimalDataProvider.HappyAnimation);
        Bus.Publish(new AnimalNeedFulfilledMessage(this, Animal, NeedType));
    }

    protected override bool CanShowPin() => !Animal.IsHandlingNeed;

    protected override bool MayUse(GameEntity thing) =>
        thing.GetModule<EnclosureObjectDataProvider>() is { } used && new Resident(Animal).MayUse(used.EnclosureTypeKey);
}
