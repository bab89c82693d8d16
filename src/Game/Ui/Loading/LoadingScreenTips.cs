using Halvorn.Core.Util;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Fills the time of loading with things worth knowing, in another order each time. A click brings the next one.</summary>
public sealed class LoadingScreenTips : ViewModelBehavior
{
    private const int Count = 23;
    private const float ReadingTime = 8;

    private string[] tips = [];
    private int current;

    public Text Title = null!, Tip = null!;

    /// <summary>All texts are there.</summary>
    public void Fill()
    {
        tips = [.. Enumerable.Range(1, Count).Select(static number => Loca.Get($"loading_tip_{number:000}")).Randomized()];
        Title.Content = Loca.Get("loading_tip_title");
        if (Object.ActiveSelf) ShowNextTip();
        else Object.ActiveSelf = true;
    }

    [Operation]
    public void ShowNextTip()
    {
        StopTimer();
        StartTimer(ReadingTime);
    }

    protected override void Init()
    {
        base.Init();
        StartTimer(ReadingTime);
    }

    protected override void OnTimerTick()
    {
        if (tips.Length > 0) Tip.Content = tips[++current % tips.Length];
    }
}
