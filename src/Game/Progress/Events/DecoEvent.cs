using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event with decorations of its own, which drop its currency.</summary>
public class DecoEvent : VOEventTemplate
{
    [JsonProperty("currency_icon")] public string CurrencyIcon { get; set; } = "";

    /// <summary>The tab of the shop that holds its decorations.</summary>
    [JsonProperty("shop_category")] public ShopCategory ShopCategory { get; set; }

    public override EventButtonType EventButtonType => EventButtonType.CurrencyEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon(CurrencyIcon);
}
