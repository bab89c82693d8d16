using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>Says who and what made the game.</summary>
public sealed class CreditsWindow : BaseWindow
{
    public ScrollView ScrollRect = null!;

    protected override void Init()
    {
        base.Init();
        ScrollRect.Share = new(0, 1);
    }
}
