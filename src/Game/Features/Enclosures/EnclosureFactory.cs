using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Makes enclosures in the shape that they have grown to.</summary>
public sealed class EnclosureFactory(IMessageBus messageBus, ISoundManager soundManager, IInstanceManager instances)
    : GenericFactory<VOEnclosureTemplate, VOEnclosure>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Enclosure;

    protected override CellSet GetCells(VOEnclosure data, GameObjectDefinition definition)
    {
        if (data.Cells is null) return base.GetCells(data, definition);
        var cells = new CellSet(0, 0, 0, 0);
        try
        {
            if (cells.DeserializeCompactInt(new(new MemoryStream(data.Cells)))) return cells;
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Warning($"The shape of the enclosure {data.Id} is damaged: {error.Message}");
        }
        return base.GetCells(data, definition);
    }

    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOEnclosureTemplate template, VOEnclosure data) =>
        new EnclosureDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VOEnclosureTemplate template, VOEnclosure data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        entity.AddModule(new EnclosurePlacableModule(entity));
        entity.AddModule(new BorderModule());
        AddPinModule(entity, floors: 1);
        // Patients live on the meadow itself.
        if (instances.Current.ParkManager.ShownType != ParkType.Rehab)
        {
            entity.AddModule(new EnclosureGroundModule([.. definition.GroundDefinitions ?? []]));
            entity.AddModule(new EnclosurePlacementModule());
        }
        entity.AddModule(new EntityConstructionModule(template, data, "Enclosure", entity.GetModule<PinModule>()!, MessageBus));
        entity.AddModule(new ContextMenuModule(typeof(EnclosureContextMenu)));
    }
}
