using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Says what the button of a menu does on which it stands.</summary>
public class ContextButtonToolTipTrigger : BaseToolTipTrigger
{
    public ContextMenuButton Button => field ??= Object.FindAbove<ContextMenuButton>()!;

    protected override bool MayTrigger => !string.IsNullOrEmpty(Button.Config?.ToolTip);

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new ToolTipConfig("", Button.Config?.ToolTip, this), position);
}
