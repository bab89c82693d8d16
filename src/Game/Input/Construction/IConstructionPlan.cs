using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>What becomes of a product that is placed in a park.</summary>
public interface IConstructionPlan : IProductTemplateExtension
{
    /// <summary>The template of the thing.</summary>
    string ObjectId { get; set; }

    /// <summary>Which of its looks it has; none for the usual one.</summary>
    string? VariantId { get; set; }

    ConstructionCategory Category { get; }

    /// <summary>Experience for placing a new one.</summary>
    int PlacementXp { get; }

    bool WaterPlaceableInCurrentPark { get; }

    bool GroundPlaceableInCurrentPark { get; }
}
