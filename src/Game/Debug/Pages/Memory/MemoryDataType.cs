namespace Halvorn.Fennic.Debug.Pages.Memory;

/// <summary>The kinds of things that take up memory.</summary>
public enum MemoryDataType
{
    Mesh = 0,
    RenderTexture = 1,
    Audio = 2,

    /// <summary>Whatever has this name.</summary>
    AudioManager = 3,

    Animation = 4,
    Texture = 5,
    Materials = 6,
    Shader = 7,
    ResourceBundle = 8,

    /// <summary>Components of the game.</summary>
    Script = 9,

    /// <summary>The objects that have components.</summary>
    SceneNode = 10,

    /// <summary>Those of the engine.</summary>
    Components = 11,

    /// <summary>What content files describe.</summary>
    DataAsset = 12,

    Other = 13,
}
