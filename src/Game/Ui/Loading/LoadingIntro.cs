using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Kit;
using System.Collections;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>Tells how it all began, page by page. The next one comes by itself, or when the player wants it.</summary>
public sealed class LoadingIntro : ViewModelBehavior
{
    private const double PageTime = 10;

    private int currentIndex;
    private Routine? turning;

    public List<SceneObject> IntroImages { get; } = [];

    public void ShowIntro()
    {
        currentIndex = -1;
        Object.ActiveSelf = true;
        OnIntroClicked();
    }

    /// <summary>On to the next page.</summary>
    [Operation]
    public void OnIntroClicked()
    {
        currentIndex++;
        for (var i = 0; i < IntroImages.Count; i++) IntroImages[i].ActiveSelf = i == currentIndex;
        StopRoutine(turning);
        if (currentIndex < IntroImages.Count) turning = StartRoutine(TurnLater());
        else FinishIntro();
    }

    [Operation]
    public void FinishIntro()
    {
        Object.ActiveSelf = false;
        Object.Call("OnIntroFinished");
    }

    private IEnumerator TurnLater()
    {
        yield return Wait.Seconds(PageTime);
        OnIntroClicked();
    }
}
