namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>The tools that hang beside the warehouse.</summary>
public enum ParkTool
{
    /// <summary>Paints water and land.</summary>
    Terrain,

    /// <summary>Takes many things out of the park at once.</summary>
    Bulldozer,
}
