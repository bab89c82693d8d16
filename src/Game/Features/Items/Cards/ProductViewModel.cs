using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>A small view of a product in the frame of its rarity. A click calls "OnProductClicked" above it.</summary>
public class ProductViewModel : ViewModelBehavior
{
    public ProductImage? ProductImage;

    /// <summary>Stands there while there is no product. Without it, the whole view is hidden then.</summary>
    public SceneObject? Placeholder;

    public Text? Name;
    public RarityBorder? RarityBorder;
    public SceneObject? PartImage;

    /// <summary>Its name stands on the frame. That of a part is left out there: its sign says that it is one.</summary>
    public bool NameOnFrame { get; set; }

    /// <summary>Filled by whoever offers the product.</summary>
    public PriceDisplayConfig? Price;

    public IProductTemplate? Template
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public virtual void Refresh()
    {
        if (Placeholder is null) Object.ActiveSelf = Template is not null;
        else Placeholder.ActiveSelf = Template is null;
        ProductImage?.Product = Template;
        Name?.Content = Template?.Translation ?? "";
        PartImage?.ActiveSelf = Template?.HasExtensionData<ConvertibleProductExtension>() == true;
        if (Template is null) return;
        RarityBorder?.Rarity = Template.Rarity;
        if (NameOnFrame) RarityBorder?.Object.Find<RarityFrame>()?.Label =
            (Template.GetExtensionData<ConvertibleProductExtension>()?.ResultTemplate ?? Template).Translation;
    }

    [Operation]
    public void OnClick()
    {
        if (Template is not null) Object.Call("OnProductClicked", Template);
    }
}
