using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Ties an enclosure to what the server stores of it.</summary>
public sealed class EnclosureDataProvider(GameEntity owner, VOEnclosureTemplate template, VOEnclosure data)
    : ParkObjectDataProvider<VOEnclosureTemplate, VOEnclosure>(owner, template, data, GameEntityTypeZaz.ENCLOSURES)
{
    /// <summary>The floor that was laid in place of its usual one. Whoever changes it tells the renderer of floors.</summary>
    public GroundDefinition? GroundDef { get; set; }

    public override string CreateAction => "createEnclosure";
    protected override string UpdateAction => "updateEnclosure";
    protected override string DefaultRemovalAction => "removeEnclosure";

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateEnclosureCommand(UpdateAction, this);
}
