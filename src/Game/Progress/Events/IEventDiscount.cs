using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Modifiers;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>One thing that an event makes cheaper.</summary>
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
