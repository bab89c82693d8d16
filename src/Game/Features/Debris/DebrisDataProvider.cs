using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Takes debris through its layers: each waits for the player, is worked on for a time, and is finished by his click.</summary>
public partial class DebrisDataProvider : ParkObjectDataProvider<VODebrisTemplate, VODebris>, IEntityDragOverHandler, IPinActionHandler,
    IEntityClickedModule, IContextMenuButtonProvider, IContextMenuProvider, ISimulationListener, IVisualStateProvider
{
    /// <summary>How many are in memory. Whoever looks for leaks reads it by its name.</summary>
    public static int InstanceCount;

    public readonly PinConfig START_CLEAN = NewPin("start_clean_pin", PinBaseType.StandardPin, Icons.DEBRIS);

    /// <summary>Takes the place of <see cref="START_CLEAN"/> where the start costs something.</summary>
    public readonly PinConfig? START_CLEAN_PRICE;

    public readonly PinConfig ACCELERATE_CLEAN = NewPin("accelerate_clean_pin", PinBaseType.AccelerationPin, Icons.ACCELERATE);
    public readonly PinConfig FINISH_CLEAN = NewPin("finish_clean_pin", PinBaseType.FinishCleanDebrisPin, Icons.ICON_FINISH);

    private readonly IMessageBus bus;
    private readonly PinModule pins;
    private readonly DebrisFactory factory;

    public DebrisDataProvider(
        GameEntity owner, VODebrisTemplate template, VODebris data, IMessageBus messageBus, PinModule pinModule,
        DebrisFactory debrisFactory)
        : base(owner, template, data, GameEntityTypeZaz.DEBRIS)
    {
        (bus, pins, factory) = (messageBus, pinModule, debrisFactory);
        if (template.Price is { } price)
        {
            START_CLEAN_PRICE = NewPin("start_clean_price_pin", PinBaseType.RechargePin, Icons.DEBRIS);
            START_CLEAN_PRICE.Data = new PinRechargeData { Price = (uint)price.Amount, Currency = price.Currency };
        }
        Interlocked.Increment(ref InstanceCount);
        ResetCells();
    }

    ~DebrisDataProvider() => Interlocked.Decrement(ref InstanceCount);

    public event VisualStateChangedEvent? OnStateChanged;

    /// <summary>Where its effects begin, also once it is gone.</summary>
    public Vector3 Middle { get; private set; }

    /// <summary>The server has been asked to take a layer or all of it. Until it has answered, nothing more can be done.</summary>
    public bool AwaitsReply
    {
        get;
        internal set
        {
            field = value;
            RefreshPins();
        }
    }

    public long RemainingSeconds => Data.Time?.GetRemainingSeconds() ?? 0;

    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(DebrisContextMenu);

    protected override string DefaultRemovalAction => "removeDebris";

    private PinConfig StartPin => START_CLEAN_PRICE ?? START_CLEAN;
    internal bool IsAtHand => Owner is not null && !AwaitsReply;
    internal bool IsWaiting => IsAtHand && Data is { Time: null, Layer: > 0 };
    internal bool IsCleaning => IsAtHand && RemainingSeconds > 0;
    private bool IsReady => IsAtHand && Data.Time is not null && RemainingSeconds < 1;

    public void UpdateSimulation() => RefreshPins();

    public void AdvanceSimulation(ParkState state) { }

    public void RefreshPins()
    {
        ACCELERATE_CLEAN.Data = Data.Time;
        var due = IsWaiting ? StartPin : IsCleaning ? ACCELERATE_CLEAN : IsReady ? FINISH_CLEAN : null;
        foreach (var pin in (ReadOnlySpan<PinConfig>)[StartPin, ACCELERATE_CLEAN, FINISH_CLEAN])
            if (pin != due) pins.HidePin(pin);
        if (due is not null) pins.ShowPin(due);
    }

    public void CommitPinAction(PinConfig config)
    {
        if (config == StartPin) OfferStart();
        else if (config == ACCELERATE_CLEAN) OfferAcceleration();
        else if (config == FINISH_CLEAN) Finish();
    }

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (IsWaiting) yield return new() { Icon = Icons.DEBRIS, ClickDelegate = _ => OfferStart() };
        if (IsReady) yield return new() { Icon = Icons.ICON_FINISH, ClickDelegate = _ => Finish() };
        if (IsCleaning) yield return new() { Icon = Icons.ACCELERATE, ClickDelegate = _ => OfferAcceleration() };
        if (IsAtHand && (Data.Layer > 1 || Data.Time is null))
            yield return new() { Icon = Icons.INSTANT_REMOVE_DEBRIS, ClickDelegate = _ => ShowInstantCleanNotification() };
    }

    public bool EntityClicked(bool ownPark) => ownPark;

    public void HandleDragOver(object? dragged)
    {
        if (dragged is FinishCleanDebrisPin) Finish();
    }

    /// <summary>Its looks are named by the layers that are left.</summary>
    public bool HasVisualState(string flag) => int.TryParse(flag, out var layer) && layer == Data.Layer;

    /// <summary>Has the layer taken away whose time is over.</summary>
    public void Finish()
    {
        if (!IsReady) return;

        PlayEffects();
        new FinishCleanDebrisCommand(this).Execute();
    }

    public void PlayEffects()
    {
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(Middle, new(0, 0.5f, 0), "BreakObstacles")));
        PlaySound(Sounds.CLEAN_DEBRIS);
    }

    /// <summary>It has a layer less.</summary>
    public void OnFinishCleanCommandDone()
    {
        if (Owner is null) return;

        OnStateChanged?.Invoke();
        ResetCells();
        AwaitsReply = false;
    }

    /// <summary>A layer that has a shape of its own covers the cells of that.</summary>
    public void ResetCells()
    {
        var spatial = Owner.Spatial;
        if (Owner.GetModule<GameObjectDefinition>()?.Components.FirstOrDefault(part => HasVisualState(part.id)) is { } layer
            && factory.FindGameObjectDefinition(layer.skin) is { } shape)
            spatial.Reset(spatial.X, spatial.Y, shape.occupation.Clone());
        Middle = spatial.CenterCell.CenterWorldPos();
    }

    /// <summary>Takes it out of the park and out of the park's record, so that it doesn't come back.</summary>
    internal void Remove()
    {
        ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData?.Debris.Remove(Data);
        if (Owner is not { } entity) return;

        bus.Publish(new EntityRemovingMessage(this, entity, recalcPopularity: true));
        entity.EntityManager.RemoveEntity(entity);
        bus.Publish(new GameEntityRemovedMessage(this, entity, Template, null, recalcPopularity: true));
    }

    private static PinConfig NewPin(string type, PinBaseType look, string icon) =>
        new(type, look) { IconName = icon, Sorting = PinSorting.High };
}
