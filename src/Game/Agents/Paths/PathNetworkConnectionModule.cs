using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>
/// Watches whether visitors can walk to a store or an enclosure. A pin says at once that they can't; park and server hear of it with the
/// next tick, unless it is mended by then, or when the player leaves before that. It is added after the module that has the spots.
/// </summary>
public class PathNetworkConnectionModule : IGameEntityModule, IPathConnectionModule, IGameEntityStateListener, IPinActionHandler,
    ISimulationListener, ISpatialStateListener, IConstructionStateListener, IRenderListenerModule, IDisposable
{
    private readonly IPathConnectorData connectionData;
    private readonly IMessageBus bus;
    private readonly PathManager pathManager;
    private readonly PinModule pinModule;
    private readonly MessageSubscriptionToken[] departures;
    private bool connected;

    public PathNetworkConnectionModule(IPathConnectorData connectionData, IMessageBus bus, PathManager pathManager, PinModule pinModule)
    {
        (this.connectionData, this.bus, this.pathManager, this.pinModule) = (connectionData, bus, pathManager, pinModule);
        connected = connectionData.ConnectedToEntrance;
        pathManager.RegisterForPathNetworkChanges(CheckForConnection);
        departures = [On<ParkSwitchStartedMessage>(), On<GamePausedMessage>(), On<OnBeforeUnloadMessage>()];

        MessageSubscriptionToken On<T>() where T : class, IMessage => bus.Subscribe<T>(_ => UpdateSimulation());
    }

    public PinConfig NOT_CONNECTED_PIN { get; } = new("pathnetwork_not_connected_pin", PinBaseType.RedPin)
        { IconName = "icon_attention", Depth = 10, RemoveOnClick = false };

    public virtual GameEntity Owner { get; set; } = null!;

    /// <summary>As park and server know it.</summary>
    public bool IsConnected => connectionData.ConnectedToEntrance;

    /// <summary>A path leads to where it is now, also while it is still being placed.</summary>
    public bool IsReached =>
        !pathManager.Initialized || Owner.GetModule<IActionSpotProviderModule>()?.SpotCells.Any(pathManager.IsConnected) != false;

    private bool Settled => Owner?.CurrentState == GameEntityState.Default;

    /// <summary>The player is shown what would become of it, and hasn't decided yet.</summary>
    private bool IsPreview =>
        ServiceLocator.GetService<IInputManager>().GetCurrentInputMode() is EnclosureBlockInputMode mode && mode.Enclosure == Owner;

    public void CheckForConnection()
    {
        if (!pathManager.Initialized || !Settled || !Owner.HasModule<IActionSpotProviderModule>()) return;
        connected = IsReached;
        UpdatePin();
    }

    public virtual void UpdateSimulation()
    {
        if (!Settled || IsPreview) return;
        if (connected != IsConnected) new PathConnectionChangedCommand(connectionData, connected, Owner).Execute();
        // Another pin may have taken its place for a while.
        if (!connected && pathManager.Initialized) UpdatePin();
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == NOT_CONNECTED_PIN) bus.Publish(new ShowTipMessage(this, "tip_grounds"));
    }

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (newState == GameEntityState.Placing) pinModule.HidePin(NOT_CONNECTED_PIN);
        else CheckForConnection();
    }

    public virtual void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) { }
    public virtual void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) { }
    public virtual void OnDeformed(IEnumerable<Cell> oldOccupiedCells) => CheckForConnection();
    public virtual void OnConstructionStarted() => pinModule.HidePin(NOT_CONNECTED_PIN);
    public virtual void OnConstructionFinished() => CheckForConnection();
    public virtual void OnRendererInit() => CheckForConnection();
    public virtual void OnRendererDeInit() { }

    public virtual void Dispose()
    {
        pathManager.UnregisterForPathNetworkChanges(CheckForConnection);
        foreach (var departure in departures) departure.Dispose();
    }

    private void UpdatePin()
    {
        if (connected || Owner.GetModule<EntityConstructionModule>() is { UnderConstruction: true }) pinModule.HidePin(NOT_CONNECTED_PIN);
        else pinModule.ShowPin(NOT_CONNECTED_PIN);
    }
}
