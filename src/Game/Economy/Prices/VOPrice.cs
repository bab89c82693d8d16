/*
 * Holds an amount of one currency, read from JSON or built in code. Payment in any currency but
 * the default one has to be confirmed by the player.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>An amount of a currency.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOPrice(long amount, Currency currency, bool discounted = false, int minLevel = 0) : IPrice
{
    public VOPrice() : this(0, Currency.Default) { }

    [JsonProperty]
    public PriceType Type => PriceType.Balance;

    [JsonProperty("price")]
    public long Amount { get; set; } = amount;

    [JsonProperty]
    public Currency Currency { get; private set; } = currency;

    [JsonProperty]
    public int MinLevel { get; private set; } = minLevel;

    public bool UserConfirmationRequired => Currency != Currency.Default;
    public bool InsufficientPriceColoring => true;
    /// <summary>
    /// Known only from the constructor and not part of the JSON, so a price that was read from
    /// there isn't discounted.
    /// </summary>
    public bool Discounted => discounted;

    public void SetPrice(long newAmount) => Amount = newAmount;

    public Sprite? GetIcon() => IconUtils.GetIcon(Currency.IconName);

    public IToolTipConfig GetToolTipConfig(BaseToolTipTrigger trigger) =>
        new ToolTipConfig(Currency.DisplayName, Currency.Counted(Amount), trigger);

    /// <summary>
    /// With 80 percent the copy is marked as discounted, with 100 it isn't, even if this price was.
    /// </summary>
    public IBasePrice Clone(int percent) => new VOPrice(Discounts.Apply(Amount, percent), Currency, percent < 100, MinLevel);
}
