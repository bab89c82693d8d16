using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>A reward that the server has drawn. The game never draws one itself.</summary>
public abstract class DrawnProductAction : ProductRewardAction
{
    /// <summary>What was drawn, and the stack that has taken it on the server.</summary>
    public VOUserProduct? AddedProduct { get; set; }

    private VOUserProduct Drawn => AddedProduct ?? throw new NullReferenceException(
        $"Tried to execute '{Type}' without any 'added_product' from Backend. This is not allowed anymore!");

    protected override IProductTemplate? FindTemplate() => AddedProduct is { } drawn ? Products.FindTemplate(drawn.ProductId) : null;

    protected void Add(int amount) => Stack = Warehouse.AddProduct(Drawn.ProductId, amount, increaseXpCount: true, Drawn.Info, Drawn.Id);
}
