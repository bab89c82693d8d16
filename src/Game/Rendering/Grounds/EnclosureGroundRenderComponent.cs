/*
 * Lays the floors of enclosures on the floor layer of the ground. The base classes gather changed
 * cells from messages and ask MaterialAt for each when they draw. SetEnclosureDirty puts the cells
 * of an enclosure in that queue when its floor changes, and so does a change in the state of an
 * entity that has the ground module.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Park.Kinds;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Shows the floors of enclosures.</summary>
public sealed class EnclosureGroundRenderComponent : GroundRenderComponent
{
    protected override GroundLayer Layer => GroundLayer.Floor;

    /// <summary>An enclosure has got another floor.</summary>
    /// <param name="definition">None for the one that it usually has.</param>
    public void SetEnclosureDirty(EnclosureDataProvider enclosure, GroundDefinition? definition)
    {
        if (definition is not null) EnsureGroundMaterialEntry(definition);
        SetDirty(enclosure.Owner.Spatial.OccupiedCells);
    }

    protected override void SubScribeEntities()
    {
        base.SubScribeEntities();
        ListenTo<EnclosureGroundChangedMessage>(message => SetEnclosureDirty(message.Enclosure, message.Enclosure.GroundDef));
        ListenTo<EntityStateChangedMessage>(message => SetDirty(message.Entity, []));
    }

    protected override bool Concerns(GameEntity entity) => entity.HasModule<EnclosureGroundModule>();

    protected override GroundKind? MaterialAt(int x, int y)
    {
        if (SeenAt(Cell.GetCell(x, y)) is not { } entity) return null;
        // Of several floors that suit the park, the last one listed wins. If none suits it, the
        // cell shows no floor, whatever the enclosure has chosen.
        var usual = entity.GetModule<EnclosureGroundModule>()!.GetDefinitions().LastOrDefault(floor => ParkType.ValidateParkType(floor));
        if (usual is null) return null;
        var enclosure = entity.GetModule<EnclosureDataProvider>();
        // The level is that of the usual floor even if another is chosen, so a change of floor
        // doesn't raise or lower it.
        var lift = Math.Max(usual.YOffset, ParkHeights.EnclosureFloor);
        return Materials.Of(enclosure?.GroundDef ?? usual, lift)?.Kind;
    }
}
