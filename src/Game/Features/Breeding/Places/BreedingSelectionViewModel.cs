using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>The base of the cards from which the player chooses who is to breed. Where nobody can, it is grey and says why.</summary>
public abstract class BreedingSelectionViewModel : ViewModelBehavior, ITextToolTipProvider
{
    public ProductCard Card = null!;
    public ProductViewModel Product = null!;
    public Image Sign = null!;

    public virtual string ToolTipTitle => GetProduct()?.Translation ?? "";

    public abstract string ToolTipText { get; }

    [Operation]
    public void OnClick() => Choose();

    /// <summary>Who it stands for has changed.</summary>
    protected void Refresh()
    {
        Product.Template = GetProduct();
        Card.Object.ActiveSelf = Product.Template is not null;
        if (Product.Template is null) return;

        var possible = GetReason() == BreedingImpossibleReason.None;
        (Card.Closed, Product.ProductImage!.Image.Grey, Sign.Icon) = (!possible, !possible, possible ? "breeding" : "lock");
    }

    protected abstract void Choose();

    /// <summary>What is shown of it; none if there is nobody.</summary>
    protected abstract IProductTemplate? GetProduct();

    protected abstract BreedingImpossibleReason GetReason();
}
