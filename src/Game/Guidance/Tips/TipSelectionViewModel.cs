using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>A tip in the list of its category, on the row of its object.</summary>
public class TipSelectionViewModel : Component
{
    public ITip? Tip
    {
        get;
        set
        {
            field = value;
            var row = Object.Find<ListRow>()!;
            (row.Title, row.Icon) = (value?.Name ?? "", IconUtils.GetTipIcon(value?.Steps[0].Image)?.Name);
        }
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(TipWindow.ShowTip), Tip);
}
