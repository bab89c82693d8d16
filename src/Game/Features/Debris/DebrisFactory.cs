/*
 * Gives each debris entity its data provider, together with a pin module added to that same entity
 * and the factory itself, which the provider later asks for the shape of a layer.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>Makes what is in the way on wild land.</summary>
public class DebrisFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VODebrisTemplate, VODebris>(messageBus, soundManager)
{
    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VODebrisTemplate template, VODebris data) =>
        new DebrisDataProvider(entity, template, data, MessageBus, AddPinModule(entity), this);
}
