namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Marks an entity that is lifted onto an island while the player carries it over one.</summary>
public interface IUses3DTerrain;
