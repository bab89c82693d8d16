/*
 * Ties a piece of litter to the ways of picking it up. A click on its pin and a sweep with a
 * CollectWastePin both lead to CollectWaste, which runs CollectWasteCommand; a cleaner comes
 * through the WasteActionSpot and runs his own command. Either way the entity is removed and the
 * manager's sum lowered.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Waste;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Lets the player or a cleaner pick up a piece of litter.</summary>
public class WasteDataProvider(VOWaste data, PathManager pathManager, PinModule pinModule, IWasteManager wasteManager)
    : ActionSpotProviderModule(pathManager), ITemplateNameProviderModule, IPinActionHandler, ISimulationListener, IEntityDragOverHandler
{
    public readonly PinConfig WASTE_PIN =
        new("waste_pin", PinBaseType.WastePin) { IconName = Icons.ICON_REMOVE_WASTE, Sorting = PinSorting.High };

    public VOWaste Data => data;
    public virtual string TemplateName => "waste";
    public virtual GameEntityType GameEntityType => GameEntityTypeZaz.WASTE;

    public void CollectWaste()
    {
        // A sweep or a click may meet a piece that is already gone; it must not be rewarded twice.
        if (Owner is not { Disposed: false }) return;

        // The dust takes its place from the owner, so it is made before the command removes the
        // entity.
        var dust = new ParticleVisualEffect(Owner.Spatial.CenterCell.CenterWorldPos(), Vector3.Zero, "CleanDust");
        ServiceLocator.GetService<IMessageBus>().Publish(new EffectMessage(this, dust));
        // The same condition as in WasteActionSpot: the manager must have at least one piece on
        // its books to take off.
        if (wasteManager.SpawnedWaste >= Litter.Piece) new CollectWasteCommand(this, wasteManager).Execute();
    }

    public virtual void CommitPinAction(PinConfig config)
    {
        if (config == WASTE_PIN) CollectWaste();
    }

    public virtual void HandleDragOver(object? dragged)
    {
        if (dragged is CollectWastePin) CollectWaste();
    }

    public virtual void AdvanceSimulation(ParkState state) { }

    /// <summary>
    /// Unlike a bin, litter has no fill level to wait for, so the pin is shown without a condition.
    /// </summary>
    public virtual void UpdateSimulation() => pinModule.ShowPin(WASTE_PIN);

    protected override IActionSpot CreateActionSpot(Cell cell) => new WasteActionSpot(cell, this, Owner.Spatial.Cell.CenterWorldPos());
}
