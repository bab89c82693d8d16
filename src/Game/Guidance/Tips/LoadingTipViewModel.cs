/*
 * Writes a loading tip into its two lines; null hides the object and empties both, so that no old
 * words remain.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Shows a tip of the loading screen.</summary>
public class LoadingTipViewModel : Component
{
    public Text Title = null!, Tip = null!;

    public void Show(ILoadingTip? tip)
    {
        Object.ActiveSelf = tip is not null;
        (Title.Content, Tip.Content) = (tip?.TipTitle ?? "", tip?.Tip ?? "");
    }
}
