/*
 * Runs the tips of the loading screen as a list that turns its own pages. Fill picks a random
 * speaker and builds the shuffled list from the texts. OnUpdate counts the seconds and calls
 * ShowNextTip once the reading time is up, and PagesChanged sets the count back to zero.
 */
using Halvorn.Core.Util;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Fills the time of loading with things worth knowing, in another order each time. A click or a swipe brings the next.</summary>
public sealed class LoadingScreenTips : ViewModelBehavior
{
    private const float ReadingTime = 8;

    private float read;

    public SwipeListConfig ListConfig = null!;
    public Image Speaker = null!;

    /// <summary>All texts are there.</summary>
    public void Fill()
    {
        Object.ActiveSelf = true;
        var speaker = DialogueSpeakerConfig.BaseSpeakers.Randomized().First();
        Speaker.ShowIcon($"{speaker.Portrait}_medium");
        var bubble = Object.Find<Panel>()!;
        bubble.Style = bubble.Style with { Tone = bubble.Style.Tone with { Bottom = speaker.SpeakerColor.Mix(SKColors.White, 0.5f) } };
        // Keys count up from loading_tip_001, and the first one missing ends the list: with 001,
        // 002 and 004 there, only two tips are shown.
        var tips = Enumerable.Range(1, 999).Select(static number => $"loading_tip_{number:000}").TakeWhile(Loca.Exists)
            .Select(static key => new VOLoadingTip { TipTitle = Loca.Get("loading_tip_title"), Tip = Loca.Get(key) });
        ListConfig.Show(tips.Randomized(), static (LoadingTipViewModel view, VOLoadingTip tip) => view.Show(tip));
    }

    /// <summary>
    /// The remainder leads from the last page back to the first: on page 4 of 5, (4 + 1) % 5 gives
    /// 0.
    /// </summary>
    [Operation]
    public void ShowNextTip() => ListConfig.DataProvider?.JumpToPage((ListConfig.Page + 1) % ListConfig.PageCount);

    protected override void OnAwake()
    {
        base.OnAwake();
        ListConfig.PagesChanged += () => read = 0;
    }

    protected override void OnUpdate(float seconds)
    {
        if ((read += seconds) >= ReadingTime) ShowNextTip();
    }
}
