using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Economy.Prices;

/// <summary>What something costs.</summary>
public interface IBasePrice
{
    PriceType Type { get; }
    long Amount { get; set; }

    /// <summary>The player's level from which it can be paid.</summary>
    int MinLevel { get; }

    /// <summary>The player is asked before it is paid.</summary>
    bool UserConfirmationRequired { get; }

    /// <summary>It is red as long as the player can't pay it.</summary>
    bool InsufficientPriceColoring { get; }

    bool Discounted { get; }

    Sprite? GetIcon();

    /// <summary>Says what is paid with.</summary>
    IToolTipConfig GetToolTipConfig(BaseToolTipTrigger trigger);

    /// <param name="percent">The share that is still to be paid.</param>
    IBasePrice Clone(int percent);
}
