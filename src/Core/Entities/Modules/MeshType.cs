namespace Halvorn.Core.Entities.Modules;

/// <summary>What a sprite is drawn on.</summary>
public enum MeshType
{
    GroundTile = 0,
    RenderBox = 1,
}
