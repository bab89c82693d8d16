using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Says what a price is paid in.</summary>
public class PriceToolTipTrigger : BaseToolTipTrigger
{
    /// <summary>The nearest one, on its object or above, unless it is told another.</summary>
    public PriceDisplayConfig? Price { get => field ?? Object.FindAbove<PriceDisplayConfig>(); set; }

    protected override bool MayTrigger => Price?.Price is not null;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(Price!.Price!.GetToolTipConfig(this), position);
}
