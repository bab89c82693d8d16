/*
 * Fills a tooltip with the name, product icon and present price of the pack that its config
 * carries.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>Shows a card pack, and what the player would pay for it.</summary>
public sealed class BoosterToolTip : BaseToolTipView<BoosterToolTipConfig>
{
    public Text Title = null!;
    public Image Image = null!;
    public PriceDisplayConfig PriceDisplay = null!;

    protected override void SetData(BoosterToolTipConfig data)
    {
        var pack = data.BoosterTemplate;
        Title.Content = pack.NameTranslation;
        Image.ShowIcon(pack.ProductIcon);
        // The product that stands for the pack may be the price here, if the player has it;
        // otherwise it is money for his level.
        PriceDisplay.Price = pack.GetPrice(ServiceLocator.GetService<IUserLevelProvider>().Level!.Level, noProductPrice: false);
    }
}
