namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>Icons that belong together: when their pack is loaded for one of them, all are read.</summary>
public sealed class SpriteAtlasDefinition
{
    public string Name { get; set; } = "";

    public string ResourcePack { get; set; } = "";
}
