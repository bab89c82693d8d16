using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Park.Loading;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>A card in the list of an enclosure's decorations: one of them, or a way to get more.</summary>
public class EnclosureDecoProductViewModel : ProductViewModel
{
    public Text PopularityText = null!, OccpiedSpaceText = null!;
    public SceneObject PopularityInfo = null!, ExtendButton = null!, ShopButton = null!, DecoState = null!;

    /// <summary>Stands in the list for the way to the shop.</summary>
    public static VOEnclosureDecoTemplate ShopEntry { get; } = new() { Id = new("gotoDecoShop") };

    /// <summary>Stands in the list for the way to more room.</summary>
    public static VOEnclosureDecoTemplate ExtendEntry { get; } = new() { Id = new("extendEnclosure") };

    public ProductToolTipTrigger ToolTip => DecoState.Find<ProductToolTipTrigger>()!;

    /// <summary>None leaves its place empty.</summary>
    public VOEnclosureDecoTemplate? DecoTemplate { get; private set; }

    public void Show(VOEnclosureDecoTemplate? deco, IProductTemplate? product) => (DecoTemplate, Template) = (deco, product);

    public override void Refresh()
    {
        base.Refresh();
        (ShopButton.ActiveSelf, ExtendButton.ActiveSelf) = (DecoTemplate == ShopEntry, DecoTemplate == ExtendEntry);
        DecoState.ActiveSelf = DecoTemplate is not null && !ShopButton.ActiveSelf && !ExtendButton.ActiveSelf;
        ToolTip.Product = Template;
        PopularityInfo.ActiveSelf = !BaseParkManager.InRehab;
        (PopularityText.Content, OccpiedSpaceText.Content) = ($"+{DecoTemplate?.Popularity}", $"{DecoTemplate?.NeededSpace}");
    }

    [Operation]
    public void GotoShopClicked() => Object.Call(nameof(EnclosureWindow.GoToShopEnclosure));

    [Operation]
    public void ExtendEnclosureClicked() => Object.Call(nameof(EnclosureWindow.GoToEnclosureExtension));
}
