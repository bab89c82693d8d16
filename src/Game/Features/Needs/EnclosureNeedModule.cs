using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The timer of a need that all animals of an enclosure have together.</summary>
public abstract class EnclosureNeedModule : NeedModule
{
    protected EnclosureNeedModule(
        IInputManager inputManager, IMessageBus messageBus, EnclosureDataProvider enclosure, EnclosureContainerModule container,
        PinModule pins)
        : base(inputManager, messageBus, pins)
    {
        (EnclosureDataProvider, EnclosureContainterModule) = (enclosure, container);
        // The first tick takes up what is due. Nobody cheers yet: a whole park would, three times over, whenever it is entered.
        ToggleAnimals(HasNeed, showHappy: false);
    }

    public EnclosureDataProvider EnclosureDataProvider { get; }
    public EnclosureContainerModule EnclosureContainterModule { get; }

    public override bool HasNeed => DueTime?.GetRemainingSeconds() == 0;
    public override long NeedValue => DueTime?.GetRemainingSeconds() ?? 0;
    public override IEnumerable<AnimalDataProvider> Animals => EnclosureContainterModule.GetContainedModules<AnimalDataProvider>();

    protected override EnclosureContainerModule Container => EnclosureContainterModule;

    private EpochTime? DueTime => EnclosureDataProvider.Data.TimeOf(NeedType);

    public override void SetNeed(EpochTime? time) => EnclosureDataProvider.Data.SetTime(NeedType, time);

    public override void Accelerate()
    {
        if (Container.ContainsAnimals) ResetNeed(addedAnimalToSharedEnclosure: EnclosureDataProvider.Template.SharedInCurrentPark);
        InputManager.StopInputMode(InputModeStop.Cancel);
        TogglePanel(visible: false);
    }

    protected override void NeedPinClicked() => TogglePanel(visible: true);

    /// <summary>A timer that stayed overdue would call the player for ever, and use up the objects.</summary>
    protected override void OnNobodyHasNeed() => SetNeed(null);

    /// <summary>Shows or hides where the player sees to it.</summary>
    protected abstract void TogglePanel(bool visible);
}
