namespace Halvorn.ResourceSystem;

/// <summary>Kinds of assets that a package's budget tells apart.</summary>
public enum ResourceType
{
    Textures = 0,
    Meshes = 1,
    Animations = 2,
    Sounds = 3,
    Shader = 4,
    Other = 5,
}
