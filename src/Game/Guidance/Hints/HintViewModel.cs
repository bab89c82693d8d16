using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Hints;

/// <summary>A hint that stands in a window or popup, as in "popups/parts/hint".</summary>
public class HintViewModel : Component
{
    public Text Text = null!;
    public Image Icon = null!;

    /// <summary>Without one, it is hidden.</summary>
    public HintConfig? Config { get; set; }

    public virtual void Refresh()
    {
        Object.ActiveSelf = Config is not null;
        Text.Content = Config?.Text ?? "";
        Icon.ShowIcon(Config?.Icon);
    }
}
