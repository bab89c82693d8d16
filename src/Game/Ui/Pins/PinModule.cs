using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Shows the pins of an entity, and brings clicks on them to its <see cref="IPinActionHandler"/> modules.</summary>
/// <param name="parkTypeOffset">How much higher things stand in this kind of park.</param>
public sealed class PinModule(
    IMessageBus messageBus, IInstanceManager instanceManager, PinPosition pinPosition = PinPosition.Default, float parkTypeOffset = 0)
    : IPinProvider, IGameEntityModule, IDisposable, ISpatialStateListener, IRenderListenerModule
{
    private const float OverModel = 0.5f, OverLowModel = 0.15f;

    private Vector3? overCells;
    private SceneObject? model;

    public GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (value is null) HideAllPins();
        }
    } = null!;

    /// <summary>How far above the middle of its cells a pin stands at most. Whatever is that far behind it is covered.</summary>
    public float Height { get; set; } = 2;

    /// <summary>Over what is lower than that a pin stands lower, too, or it would seem to belong to what is behind.</summary>
    public bool ComesDown { get; set; } = true;

    /// <summary>How much higher its pins float, in canvas units, because a name stands there.</summary>
    public int Lift { get; set; }

    /// <summary>Only in the park on the screen, and in somebody else's only if the pin says so. Asking again costs nothing.</summary>
    public void ShowPin(PinConfig config)
    {
        var park = instanceManager.Current;
        if (park is null || park.EntityManager != Owner?.EntityManager || !park.IsOwn && !config.ShowInForeignPark)
        {
            HidePin(config);
            return;
        }
        config.PinProvider = this;
        PinUIRenderManager.Instance?.ShowPin(config);
    }

    public void HidePin(PinConfig config)
    {
        config.PinProvider = this;
        if (PinUIRenderManager.Instance?.IsPinVisible(config) == true) messageBus.Publish(new HidePinMessage(this, config));
    }

    public void SetPin(PinConfig config, bool shown)
    {
        if (shown) ShowPin(config);
        else HidePin(config);
    }

    /// <summary>Shows it anew, for its configuration has changed.</summary>
    public void UpdatePin(PinConfig config)
    {
        HidePin(config);
        ShowPin(config);
    }

    public void HideAllPins() => messageBus.Publish(new HideAllPinsMessage(this, this));

    public void PinClicked(PinConfig config)
    {
        // One of them may take the entity apart.
        foreach (var handler in Owner?.GetModules<IPinActionHandler>().ToArray() ?? []) handler.CommitPinAction(config);
        if (config.RemoveOnClick) HidePin(config);
    }

    public Vector3 GetPinPosition()
    {
        if (Owner is null) return Vector3.Zero;
        if (pinPosition is PinPosition.Transform)
            return (model.Exists() ? model.Transform.Position : Vector3.Zero) + new Vector3(0, parkTypeOffset + OverModel, 0);
        if (overCells is null && Owner.Spatial is { } spatial)
        {
            spatial.OccupiedCells.CalcBarycenter(out var x, out var y);
            overCells = new(x, parkTypeOffset, y);
        }
        return overCells is { } foot ? foot + new Vector3(0, HeightOverCells, 0) : Vector3.Zero;
    }

    public float GetOffsetX() => 0;
    public float GetOffsetY() => 0;

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) => overCells = null;
    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) => overCells = null;
    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) => overCells = null;

    public void OnRendererInit() => model = (Owner.Renderer as MeshRenderModule)?.TemplateInstance;
    public void OnRendererDeInit() => model = null;

    public void Dispose() => messageBus.Publish(new PinProviderRemovedMessage(this));

    /// <summary>Goes by the model at rest: what has just been set down is squashed and springs back.</summary>
    private float HeightOverCells => ComesDown && model.Exists() && model.Find<BoxCollider>() is { Box.High.Y: > 0 and var top }
        ? MathF.Min(Height, top + OverLowModel) : Height;
}
