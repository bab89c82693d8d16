using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Shows the card of a stack, and calls "OnProductTooltipShown" above it with the stack.</summary>
public class UserProductToolTipTrigger : BaseToolTipTrigger
{
    public IUserProduct? Product { get; set; }

    protected override bool MayTrigger => Product is not null;

    protected override void CreateToolTip(Vector2 position)
    {
        var stack = Product!;
        Object.Call("OnProductTooltipShown", stack);
        ToolTipManager.Instance?.ShowToolTip(new ProductToolTipConfig(stack.ProductTemplate, this, stack), position);
    }
}
