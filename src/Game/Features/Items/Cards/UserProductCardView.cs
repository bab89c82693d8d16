namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>The card of a stack's product, with views of what the stack remembers.</summary>
public class UserProductCardView : ProductCardView
{
    public List<BaseUserProductView> UserProductViews { get; } = [];

    public IUserProduct? UserProduct
    {
        get;
        set
        {
            field = value;
            if (value is not null) SetData(value.ProductTemplate);
        }
    }

    public override void Refresh()
    {
        base.Refresh();
        foreach (var view in UserProductViews.Append(ProductInfoView)) view.Product = UserProduct;
    }
}
