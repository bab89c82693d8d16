namespace Halvorn.Fennic.Input.Construction;

/// <summary>Knows which product a thing in the park was built from.</summary>
public interface IConstructionManager
{
    /// <param name="objectId">The template of the thing.</param>
    /// <param name="variantId">Which of its looks it has.</param>
    IConstructionPlan? GetPlanForObject(string objectId, string? variantId = null);
}
