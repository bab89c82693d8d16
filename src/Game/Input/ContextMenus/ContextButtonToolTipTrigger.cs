using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Says what the button of a menu does on which it stands.</summary>
public class ContextButtonToolTipTrigger : BaseToolTipTrigger
{
    public ContextMenuButton Button => field ??= Object.FindAbove<ContextMenuButton>()!;

    /// <summary>Else it would lie on the next button of the ring.</summary>
    protected internal override Vector2 Outwards =>
        Control.Object.Parent?.Find<Ring>() is { } ring ? Vector2.Normalize(MiddleOf(Control) - MiddleOf(ring)) : default;

    protected override bool MayTrigger => !string.IsNullOrEmpty(Button.Config?.ToolTip);

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new ToolTipConfig("", Button.Config?.ToolTip, this), position);

    private static Vector2 MiddleOf(Element element) => element.ToPixels(new(element.Width / 2, element.Height / 2));
}
