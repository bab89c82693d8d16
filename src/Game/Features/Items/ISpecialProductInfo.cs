namespace Halvorn.Fennic.Features.Items;

/// <summary>The extension of a product that isn't placed but used, by a click in the warehouse.</summary>
public interface ISpecialProductInfo
{
    void HandleEffect();
}
