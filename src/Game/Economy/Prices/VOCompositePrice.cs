/*
 * Bundles prices that are paid together. A flag is true as soon as one part has it, while icon and
 * tooltip come from the first part alone; an empty bundle has no icon, and its tooltip says "0".
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Guidance.ToolTips;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>Several prices, all of which are to be paid.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOCompositePrice(IReadOnlyList<IBasePrice> prices, int minLevel = 0) : IBasePrice
{
    public VOCompositePrice() : this([]) { }

    [JsonProperty]
    public PriceType Type => PriceType.Composite;

    [JsonProperty]
    public IReadOnlyList<IBasePrice> Prices { get; private set; } = prices;

    [JsonProperty]
    public int MinLevel { get; private set; } = minLevel;

    /// <summary>
    /// This isn't the sum of the parts. It starts at 1 and stays out of the JSON, where only marked
    /// members go.
    /// </summary>
    public long Amount { get; set; } = 1;
    public bool UserConfirmationRequired => Prices.Any(static part => part.UserConfirmationRequired);
    public bool InsufficientPriceColoring => Prices.Any(static part => part.InsufficientPriceColoring);
    public bool Discounted => Prices.Any(static part => part.Discounted);

    public Sprite? GetIcon() => Prices.FirstOrDefault()?.GetIcon();

    public IToolTipConfig GetToolTipConfig(BaseToolTipTrigger trigger) =>
        Prices.FirstOrDefault()?.GetToolTipConfig(trigger) ?? new ToolTipConfig(null, "0", trigger);

    /// <summary>
    /// Each part is discounted by itself.
    /// </summary>
    public IBasePrice Clone(int percent) => new VOCompositePrice([.. Prices.Select(part => part.Clone(percent))], MinLevel);
}
