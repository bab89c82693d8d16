namespace Halvorn.Core.Entities.Modules;

/// <summary>One look of the ground that an entity brings along.</summary>
public class GroundDefinition
{
    public string MaterialId { get; set; } = "";
}
