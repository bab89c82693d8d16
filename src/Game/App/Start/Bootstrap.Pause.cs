using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Timing;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.App.Start;

/// <content>What happens while the player turns away and comes back.</content>
public partial class Bootstrap
{
    private EpochTime absentTime = null!;
    private bool paused, wbPopupOpen;
    private DateTime lastFrame;

    /// <summary>The window is about to close.</summary>
    public void OnBeforeUnload() => eventBus?.Publish(new OnBeforeUnloadMessage(this));

    private void OnPause(bool pause)
    {
        eventBus.Publish(new GamePausedMessage(this));
        if (!DisablePause) PauseGame(pause);
    }

    private void OnFocus(bool focused)
    {
        if (!DisablePause) PauseGame(!focused);
    }

    /// <summary>On the way to another park there are two of them for a moment, and soon one less.</summary>
    private void OnLowMemory()
    {
        if (!serviceLocator.GetService<IInstanceManager>().Switching) eventBus.Publish(new MemoryWarningReceivedMessage(this));
    }

    private void PauseGame(bool pause)
    {
        // Time goes on for whoever comes back, even if the run has ended meanwhile.
        if (pause == paused || pause && !allInitialized) return;
        paused = pause;
        EpochTime.UpdateNow();
        World.Clock.Scale = pause ? 0 : 1;
        if (pause)
        {
            absentTime = EpochTime.NOW();
            eventBus.Publish(new GamePausedMessage(this));
        }
        else if (!error && !attemptingRestart && !wbPopupOpen && EpochTime.NOW() - absentTime > Const.Get("absent_message_time"))
            WelcomeBack();
    }

    /// <summary>If the machine's clock was ahead and is put right, the server sets all times back, and the game has to learn them anew.</summary>
    private void FollowClock()
    {
        var setBack = lastFrame - World.Clock.UtcNow > ClockDrift.Usual;
        lastFrame = World.Clock.UtcNow;
        if (setBack && allInitialized) eventBus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
    }

    /// <summary>After a long time the game starts afresh, as soon as the player has read that he is welcome.</summary>
    private void WelcomeBack()
    {
        wbPopupOpen = true;
        eventBus.Show(new ShowTextMessage(
            this, Loca.Get("welcome_back_popup_content"), Loca.Get("welcome_back_popup_title"), "icon_bestaetigen",
            [new(Loca.Get("alert_button_ok"), null)], OnWelcomeBackClosed));
        eventBus.Publish(new GameResumedMessage(this));
    }

    private void OnWelcomeBackClosed(INotification popup)
    {
        wbPopupOpen = false;
        // Some windows keep what the player has done in them when they close.
        eventBus.Publish(new HideAllWindowsMessage(this));
        eventBus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false));
    }
}
