using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>An event with decorations of its own, which drop its currency.</summary>
public class DecoEvent : VOEventTemplate, ICurrencyCollectionEvent
{
    [JsonProperty] public string CurrencyIcon { get; set; } = "";

    /// <summary>The tab of the shop that holds its decorations.</summary>
    [JsonProperty] public ShopCategory ShopCategory { get; set; }

    [JsonProperty] public List<VOEventRewardTemplate> Rewards { get; set; } = [];

    IReadOnlyList<VOEventRewardTemplate> ICurrencyCollectionEvent.Rewards => Rewards;

    /// <summary>The icon of who leads through it.</summary>
    [JsonProperty] public string CharIcon { get; set; } = "";

    public override EventButtonType EventButtonType => EventButtonType.CurrencyEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon(CurrencyIcon);

    public string GetCurrencyTranslation() => Loca.Get($"{Id}_currency_name");
}
