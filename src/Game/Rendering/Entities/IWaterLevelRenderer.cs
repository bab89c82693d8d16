namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Marks an entity whose materials are told how high the water stands, if it stands in the sea.</summary>
public interface IWaterLevelRenderer;
