namespace Halvorn.Core.Entities.Modules;

/// <summary>The ground that an entity brings along.</summary>
public class GroundModule(List<GroundDefinition> definitions) : InstanceCounted<GroundModule>, IGameEntityModule
{
    public GameEntity Owner { get; set; } = null!;

    public virtual IEnumerable<GroundDefinition> GetDefinitions() => definitions;
}
