using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>
/// The timer of one need. When it runs out, the objects in the enclosure are asked first; only if none of them sees to it do the animals
/// turn sad and a pin calls the player.
/// </summary>
public abstract class NeedModule : INeedModule, IGameEntityModule, ISimulationListener, IPinActionHandler
{
    private readonly int shuffleSeed = Dice.Shared.Next();

    protected NeedModule(IInputManager inputManager, IMessageBus? messageBus, PinModule pins)
    {
        (InputManager, Bus, Pins) = (inputManager, messageBus ?? ServiceLocator.GetService<IMessageBus>(), pins);
        NEED_PIN = new($"enclosure_need{NeedType.Key}_pin")
            { RemoveOnClick = false, Depth = (int)NeedType, IconName = VOAnimalNeed.GetIcon(NeedType) };
    }

    public virtual GameEntity Owner { get; set; } = null!;
    public abstract NeedType NeedType { get; }
    public virtual bool IsHandlingNeed { get; set; }

    /// <summary>Its time has come.</summary>
    public abstract bool HasNeed { get; }

    /// <summary>Whole seconds until it is due.</summary>
    public abstract long NeedValue { get; }

    public bool NeedActive
    {
        get;
        protected set
        {
            if (field == value) return;
            field = value;
            OnNeedActiveChanged();
        }
    }

    /// <summary>Who has the need.</summary>
    public abstract IEnumerable<AnimalDataProvider> Animals { get; }

    protected PinConfig NEED_PIN { get; }
    protected PinModule Pins { get; }
    protected IInputManager InputManager { get; }
    protected IMessageBus Bus { get; }
    protected List<IEnclosureNeedHandler> NeedHandlers { get; } = [];

    /// <summary>What is in the enclosure; none for an animal that lives in none.</summary>
    protected abstract EnclosureContainerModule? Container { get; }

    public static EmployeeWorkType GetEmployeeWorkType(NeedType type) => type.ToEmployeeWorkType();

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        if (!HasNeed)
        {
            if (NeedActive) Close();
        }
        else if (NeedActive)
        {
            if (!IsHandlingNeed && CanShowPin()) Pins.ShowPin(NEED_PIN);
        }
        else if (Container is { ContainsAnimals: true } && !TryHandleByNeedHandler()) Open();
    }

    public virtual void ResetNeed(int duration = -1, bool addedAnimalToSharedEnclosure = false)
    {
        var seconds = duration > 0 ? duration : NeedTimes.Longest(Animals.Select(static animal => new Resident(animal)), NeedType.Key);
        if (seconds is null) OnNobodyHasNeed();
        // From the very second that the command tells the server.
        else if (NeedTimes.Restarts(NeedValue, seconds.Value, addedAnimalToSharedEnclosure))
            SetNeed(new(EpochTime.NOW().ToLong() + seconds.Value));
        Close();
    }

    /// <param name="time">When it is due; none for never.</param>
    public abstract void SetNeed(EpochTime? time);

    /// <summary>The player has paid to have it met at once.</summary>
    public abstract void Accelerate();

    /// <summary>The player is done with it. If it is still due, all that he did for it is undone.</summary>
    public virtual void LetGo()
    {
        IsHandlingNeed = false;
        foreach (var animal in Animals) animal.IsHandlingNeed = false;
        ToggleAnimals(HasNeed, showHappy: false);
        if (NeedActive && HasNeed && CanShowPin()) Pins.ShowPin(NEED_PIN);
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config != NEED_PIN) return;
        Pins.HidePin(NEED_PIN);
        NeedPinClicked();
        Bus.Publish(new NeedPinClickedMessage(this, NeedType));
    }

    /// <summary>An object has become ready, and may take over what the player was called for.</summary>
    public void CheckEnclosureNeedHandler()
    {
        if (NeedActive && HasNeed) TryHandleByNeedHandler();
    }

    /// <returns>Whether an object has seen to it.</returns>
    public bool TryHandleByNeedHandler()
    {
        UpdateNeedHandlers();
        return NeedHandlers.ToList().Exists(handler => handler.HandleEnclosureNeed(this));
    }

    /// <summary>The first that is good for it, whether it is ready or not.</summary>
    public virtual GameEntity? FindEnclosureObjectForNeed() => Container?.GetContainedObjectsByModule<IEnclosureObjectChargeModule>()
        .FirstOrDefault(thing => thing.GetModule<IEnclosureObjectChargeModule>()!.SupportsNeed(NeedType));

    public EnclosureObjectChargeModule? GetEnclosureObjectChargeModule() =>
        FindEnclosureObjectForNeed()?.GetModule<EnclosureObjectChargeModule>();

    protected virtual bool CanShowPin() => true;

    protected abstract void NeedPinClicked();

    protected virtual void OnNeedActiveChanged()
    {
        if (Container is { } enclosure)
            Bus.Publish(new EnclosureNeedChangedMessage(this, NeedActive, NeedType, enclosure, changePopularity: true));
    }

    /// <summary>The wait was to begin anew, but no species says for how long.</summary>
    protected virtual void OnNobodyHasNeed() { }

    /// <summary>Whether the animals may come to this object.</summary>
    protected virtual bool MayUse(GameEntity thing) => true;

    /// <summary>Among equals each timer has an order of its own, so that patients don't all empty the same trough.</summary>
    protected virtual void UpdateNeedHandlers()
    {
        var shuffle = new Random(shuffleSeed);
        NeedHandlers.Clear();
        NeedHandlers.AddRange(
            from thing in Container?.GetContainedObjectsByModule<IEnclosureNeedHandler>() ?? []
            where MayUse(thing)
            let handler = thing.GetModule<IEnclosureNeedHandler>()!
            orderby handler.Priority, shuffle.Next()
            select handler);
    }

    protected void ToggleAnimals(bool active, bool showHappy)
    {
        foreach (var animal in Animals) animal.ToggleNeed(NeedType, active, forceDefaultState: false, showHappy);
    }

    private void Open()
    {
        ToggleAnimals(active: true, showHappy: true);
        if (CanShowPin()) Pins.ShowPin(NEED_PIN);
        NeedActive = true;
    }

    private void Close()
    {
        ToggleAnimals(active: false, showHappy: false);
        Pins.HidePin(NEED_PIN);
        NeedActive = false;
    }
}
