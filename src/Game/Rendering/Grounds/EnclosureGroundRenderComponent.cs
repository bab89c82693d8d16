using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Shows the floors of enclosures.</summary>
public sealed class EnclosureGroundRenderComponent : GroundRenderComponent
{
    protected override GroundLayer Layer => GroundLayer.Floor;

    protected override bool Concerns(GameEntity entity) => entity.HasModule<EnclosureDataProvider>();

    protected override GroundKind? MaterialAt(int x, int y)
    {
        var here = Instances.Current.EntityManager.GetEntitiesAt(Cell.GetCell(x, y));
        for (var i = 0; i < here.Count; i++)
            if (here[i].GetModule<EnclosureDataProvider>() is { } enclosure) return Materials.Find($"floor_{FloorOf(enclosure)}")?.Kind;
        return null;
    }

    private static string FloorOf(EnclosureDataProvider enclosure) => enclosure.Data.groundMat is { Length: > 0 } chosen
        ? chosen : enclosure.Template.Type.ToString().ToLowerInvariant();
}
