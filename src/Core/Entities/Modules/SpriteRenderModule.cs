namespace Halvorn.Core.Entities.Modules;

/// <summary>The look of an entity that nobody draws: it only names it.</summary>
public sealed class SpriteRenderModule : IRenderModule
{
    public string SpriteName { get; set; } = "";
    public string Layer { get; set; } = "";
    public string? State { get; set; }
    public GameEntity Owner { get; set; } = null!;
    public bool VisualizationLoaded => true;

    public bool HasState(string state) => throw new NotImplementedException("A plain sprite knows no states.");
}
