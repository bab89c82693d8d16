using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Tells how it all began, page by page. The next one comes by itself, or when the player wants it.</summary>
public sealed class LoadingIntro : ViewModelBehavior
{
    private const double PageTime = 10;

    private int currentIndex = -1;
    private Routine? turning;

    /// <summary>The pictures, and the words to each of them.</summary>
    public List<SceneObject> IntroImages { get; } = [];

    public Text Words = null!;

    /// <summary>On to the next page.</summary>
    [Operation]
    public void OnIntroClicked()
    {
        StopRoutine(turning);
        if (++currentIndex == IntroImages.Count)
        {
            Object.Call("OnIntroFinished");
            return;
        }
        if (currentIndex > 0) Sounds.PlaySound("page_turn");
        for (var i = 0; i < IntroImages.Count; i++) IntroImages[i].ActiveSelf = i == currentIndex;
        Words.Content = Loca.Get($"intro_{currentIndex + 1}");
        turning = StartRoutine(TurnLater());
    }

    protected override void Init()
    {
        base.Init();
        OnIntroClicked();
    }

    private IEnumerator TurnLater()
    {
        yield return Wait.Seconds(PageTime);
        OnIntroClicked();
    }
}
