using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Says the whole name of a listed tip, which its row may have cut.</summary>
public class TipSelectionToolTipTrigger : BaseToolTipTrigger
{
    private ITip? Tip => Object.FindAbove<TipSelectionViewModel>()?.Tip;

    protected override bool MayTrigger => Tip is not null;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new ToolTipConfig(Tip!.Name, null, this), position);
}
