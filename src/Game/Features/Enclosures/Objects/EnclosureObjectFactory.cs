using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Makes what animals use in their enclosures.</summary>
public sealed class EnclosureObjectFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOEnclosureObjectTemplate, VOEnclosureObject>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.EnclosureObject;

    protected override ParkObjectDataProvider CreateDataProvider(
        GameEntity entity, VOEnclosureObjectTemplate template, VOEnclosureObject data) =>
        new EnclosureObjectDataProvider(entity, template, data);

    protected override void ModifyEntity(GameEntity entity, VOEnclosureObject data)
    {
        if (InOwnPark) AddShopModule(entity);
    }
}
