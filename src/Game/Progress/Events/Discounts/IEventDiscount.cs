using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>One thing that an event makes cheaper.</summary>
[JsonConverter(typeof(EventDiscountConverter))]
public interface IEventDiscount
{
    /// <summary>The share that is still paid.</summary>
    int DiscountPercent { get; }

    IBasePrice GetDiscountedPrice(IBasePrice price);

    Sprite? GetIcon();

    string GetDescription();

    /// <summary>Leads the player to where it is sold.</summary>
    void HandleClickAction();

    /// <summary>As the rules reckon with it.</summary>
    Discount Modifier { get; }
}
