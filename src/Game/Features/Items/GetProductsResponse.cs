/*
 * Carries the product templates as one list, empty until it is filled.
 */
namespace Halvorn.Fennic.Features.Items;

/// <summary>All products.</summary>
public sealed class GetProductsResponse
{
    public List<VOProductTemplate> Templates { get; set; } = [];
}
