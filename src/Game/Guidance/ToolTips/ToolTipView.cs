using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>Writes a title and a text into the bubble of its object.</summary>
public class ToolTipView : BaseToolTipView<ToolTipConfig>
{
    public bool IsActive => Object.Active;

    protected override void SetData(ToolTipConfig data)
    {
        var bubble = (Tooltip)RectTransform;
        (bubble.Title, bubble.Content) = (data.Title ?? "", data.Text ?? "");
    }
}
