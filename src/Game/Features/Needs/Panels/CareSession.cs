using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Placing.Bar;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>
/// One round of care, from the opening of a panel until it closes. It holds all that the round has taken hold of and gives it back however
/// it ends. Animals look served before anything is sent: whoever is still due in the end is needy again.
/// </summary>
public sealed class CareSession
{
    private readonly IInputManager input = ServiceLocator.GetService<IInputManager>();
    private readonly List<AnimalDataProvider> served = [];
    private IInputMode? mode;
    private GameEntity? touched;

    /// <param name="need">What is seen to.</param>
    /// <param name="enclosure">Where. No keeper comes there meanwhile.</param>
    /// <param name="module">The timer of the need; a trough in the Animal Hospital has none.</param>
    public CareSession(NeedType need, EnclosureDataProvider enclosure, NeedModule? module)
    {
        (Need, Enclosure, Module) = (need, enclosure, module);
        module?.IsHandlingNeed = true;
        Spots?.OnMinigameStarted();
    }

    public event Action? Ended;

    public NeedType Need { get; }
    public EnclosureDataProvider Enclosure { get; }
    public NeedModule? Module { get; }
    public bool IsOver { get; private set; }

    /// <summary>The player has turned to something else, which he places or moves.</summary>
    public bool IsLeft => input.GetCurrentInputMode() is ICommittableInputMode && !ModeRuns;

    /// <summary>Whom the player's own hand has reached, in that order.</summary>
    public IReadOnlyList<AnimalDataProvider> Served => served;

    /// <summary>Who lives in the enclosure at this moment.</summary>
    public IEnumerable<AnimalDataProvider> Residents =>
        Enclosure.Owner?.GetModule<EnclosureContainerModule>()?.GetContainedModules<AnimalDataProvider>() ?? [];

    private EnclosureActionSpotProviderModule? Spots => Enclosure.Owner?.GetModule<EnclosureActionSpotProviderModule>();

    private bool ModeRuns => mode is not null && input.GetCurrentInputMode() == mode;

    /// <summary>A mode says this when it starts, and calls <see cref="End"/> when it cleans up. No other is stopped here.</summary>
    public void RunBy(IInputMode own) => mode = own;

    /// <summary>Holds what the player drags over an entity.</summary>
    public void Touch(GameEntity entity)
    {
        touched = entity;
        try { entity.GetModule<EntityInteractionModule>()?.Interact(InteractionType.DragOver); }
        finally { touched = null; }
    }

    /// <summary>Counts the animal as served if that is the player's doing, and not that of a keeper or a trough.</summary>
    public bool Claim(AnimalNeedFulfilledMessage message)
    {
        if (IsOver || touched is null || message.Animal.Owner != touched || message.NeedType != Need) return false;
        if (!served.Contains(message.Animal)) served.Add(message.Animal);
        return true;
    }

    /// <summary>The work is done: its mode sends what it has to.</summary>
    public void Commit()
    {
        if (!IsOver && ModeRuns) input.StopInputMode(InputModeStop.Commit);
        End();
    }

    /// <summary>What hasn't been sent by now is undone.</summary>
    public void End()
    {
        if (IsOver) return;
        IsOver = true;
        if (ModeRuns) input.StopInputMode(InputModeStop.Cancel);

        Spots?.OnMinigameFinished();
        if (Module?.Owner is not null) Module.LetGo();
        foreach (var animal in served)
            if (animal.Owner is not null && Module is not EnclosureNeedModule) animal.GetNeedModuleByNeedType(Need)?.LetGo();
        Ended?.Invoke();
    }
}
