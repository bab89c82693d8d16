/*
 * Keeps a plant's pin in step with its WaterTime and lets the player water it. UpdateSimulation
 * compares the present thirst with NeedActive and publishes a message only when the two differ. A
 * click on the pin and a drag over the plant both end in WaterPlant, which calls UpdateSimulation
 * itself, so that the pin goes at once instead of with the next tick.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Decorations.Watering;

/// <summary>Lets a plant ask for water by a pin, and waters it at a click on that or when the can is dragged over it.</summary>
public class DecorationWaterModule(DecorationDataProvider plant, IMessageBus bus, PinModule pins)
    : IGameEntityModule, ISimulationListener, IPinActionHandler, IEntityDragOverHandler
{
    private const float DropsAboveGround = 0.25f;

    public readonly PinConfig WATER_PIN = new("water_pin", PinBaseType.WaterPlantPin)
        { IconName = "giessen", Sorting = PinSorting.High, PinEffectColor = PinEffectColor.Blue };

    public virtual GameEntity Owner { get; set; } = null!;

    public bool NeedsWater => plant.Data.WaterTime?.isPast() == true;

    /// <summary>What it has last told the park, which may be a tick behind.</summary>
    public bool NeedActive { get; private set; } = plant.Data.WaterTime?.isPast() == true;

    public virtual void AdvanceSimulation(ParkState state) { }

    public virtual void UpdateSimulation()
    {
        var thirsty = NeedsWater;
        // This stands before the early return because NeedActive may start as true: a plant
        // already thirsty when the module is made would otherwise get no pin.
        if (thirsty) pins.ShowPin(WATER_PIN);
        if (thirsty == NeedActive) return;

        if (!thirsty) pins.HidePin(WATER_PIN);
        // NeedActive is assigned before Publish runs, so a listener that reads it back from this
        // module sees the new value.
        bus.Publish(new WaterNeedChangedMessage(this, NeedActive = thirsty, plant));
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == WATER_PIN) WaterPlant();
    }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is WaterPlantPin) WaterPlant();
    }

    private void WaterPlant()
    {
        // A repeated click or drag ends here, as the first watering has moved WaterTime ahead;
        // otherwise each would grant experience again.
        if (!plant.Thirsty) return;

        new WaterPlantCommand(plant).Execute();
        // The effect takes the size of the model's bounds, or the default size if there is no mesh
        // renderer, no instance or nothing in the bounds.
        var size = (Owner.Renderer as MeshRenderModule)?.TemplateInstance?.GetBounds() is { IsEmpty: false } model ? model.Size : default;
        var foot = ParkHeights.OnSurface(Owner.Spatial.CenterCell.CenterWorldPos());
        bus.Publish(new EffectMessage(this, new ParticleVisualEffect(foot + Vector3.UnitY * DropsAboveGround, size, "WaterDrop")));
        UpdateSimulation();
    }
}
