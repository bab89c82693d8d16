using Halvorn.Core.Entities.Modules;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>The floors of an enclosure that belong to the look that it has at present.</summary>
public sealed class EnclosureGroundModule(List<GroundDefinition> definitions) : GroundModule(definitions)
{
    public override IEnumerable<GroundDefinition> GetDefinitions() =>
        base.GetDefinitions().Where(floor => floor.State == Owner.Renderer.State);
}
