/*
 * Turns each placed entity into a CreateNPCCommand and ends the series at the park's cap.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Places guests, one after another, until the park has enough of them.</summary>
public sealed class NPCConstructionControl(IProductTemplate product, bool buyItem, IUserProduct? userProduct)
    : EntityConstructionControl(product, buyItem, userProduct, mayContinuePlacement: true)
{
    /// <summary>
    /// Only stops further placing. Construct doesn't ask for the cap; a guest placed beyond it is
    /// sent to the lounge by the command.
    /// </summary>
    public override bool ContinuePlacing => !ServiceLocator.GetService<INPCManager>().CapReached && base.ContinuePlacing;

    public override void Construct(GameEntity entity) =>
        new CreateNPCCommand(Product, entity.GetModule<NPCDataProvider>()!, UserProduct).Execute();
}
