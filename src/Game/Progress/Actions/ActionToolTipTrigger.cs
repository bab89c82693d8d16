using System.Numerics;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the reward in a cell tell what it is.</summary>
public class ActionToolTipTrigger : BaseToolTipTrigger
{
    /// <summary>The icon to show in place of a product's own.</summary>
    public string SkinOverride { get; set; } = "";

    /// <summary>The nearest cell, on its object or above, unless it is told another.</summary>
    public ActionViewModel? Action { get => field ?? Object.FindAbove<ActionViewModel>(); set; }

    protected override bool MayTrigger => Action?.Action is not null;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(Action!.Action!.GetToolTipConfig(this), position);
}
