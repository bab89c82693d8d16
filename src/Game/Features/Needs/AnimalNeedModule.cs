using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Input.Interaction;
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

    protected override EnclosureContainerModule? Container => Animal.EnclosureEntity?.GetModule<EnclosureContainerModule>();

    public override void Accelerate()
    {
        ResetNeed();
        InputManager.StopInputMode(InputModeStop.Cancel);
    }

    public virtual void EntityHeldDown(Cell cell) { }

    public virtual void HandleDragOver(object? dragged) { }

    protected override void NeedPinClicked() => Animal.IsHandlingNeed = true;

    protected override bool CanShowPin() => !Animal.IsHandlingNeed;

    protected override bool MayUse(GameEntity thing) =>
        thing.GetModule<EnclosureObjectDataProvider>() is { } used && new Resident(Animal).MayUse(used.EnclosureTypeKey);
}
