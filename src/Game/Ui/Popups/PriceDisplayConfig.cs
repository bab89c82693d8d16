using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>
/// Shows a price, by an icon and a label or on the <see cref="PriceButton"/> of its object: red as long as the player can't pay it, purple
/// if it is lower than usual.
/// </summary>
public class PriceDisplayConfig : ViewModelBehavior
{
    private IBalanceProvider balances = null!;

    public Image? Icon;
    public Text? PriceLabel;

    public PriceBuyType Type { get; set; }
    public SKColor InvalidColor { get; set; } = Theme.Colours.RedDark;
    public SKColor DiscountedColor { get; set; } = new(0xFFDE43C1);
    public bool CheckForSufficentBalance { get; set; } = true;

    public IBasePrice? Price
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            Refresh();
        }
    }

    protected override void registerServices()
    {
        base.registerServices();
        balances = Services.GetService<IBalanceProvider>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BalanceChanged>(_ => Refresh());
        // The picture of a product that is paid with may come later.
        ListenTo<SpriteAtlasLoadedMessage>(_ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        if (Price is not { } price || balances is null) return;
        var unpayable = CheckForSufficentBalance && Type == PriceBuyType.Buy && price.InsufficientPriceColoring
            && balances.HasSufficientBalance(price) != PaymentFailure.None;
        var (icon, amount) = (price.GetIcon(), StringUtils.FormatNumber(price.Amount));
        Icon?.Sprite = icon;
        PriceLabel?.Colour = unpayable ? InvalidColor : price.Discounted ? DiscountedColor : null;
        PriceLabel?.Content = amount;
        if (Object.Find<PriceButton>() is { } button)
            (button.Icon, button.Amount, button.Affordable, button.Discounted) = (icon?.Name ?? "", amount, !unpayable, price.Discounted);
    }
}
