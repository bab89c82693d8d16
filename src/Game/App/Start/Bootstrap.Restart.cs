/*
 * Ends a run and begins the next one within the same process. A TerminateGameMessage reaches
 * OnTerminateGame, which either offers a retry and leaves the run going, or calls End. End raises
 * three flags and starts Restart, at once or when the player clicks, except during maintenance.
 * Meanwhile OnUpdate sees error and calls DeInitialize, which lowers it, and Restart waits for
 * that before it calls Begin. The flag attemptingRestart stays up longest, until login has been
 * chosen for the new run.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.WebServices;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Integrations.Attribution;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.App.Start;

/// <content>How a run ends, and how the next one begins with the same services.</content>
public partial class Bootstrap
{
    private const string Attention = "icon_attention";
    private const int LongestReason = 200;

    /// <summary>The run is over, and its services have still to be told.</summary>
    private bool error;

    /// <summary>The run is over, and the next one has not begun.</summary>
    private bool ended;

    /// <summary>Nobody has logged in since the last run.</summary>
    private bool attemptingRestart;

    private string SupportId => serviceLocator.GetService<IUserManager>().User.SupportId;

    private void OnTerminateGame(TerminateGameMessage message)
    {
        if (message.ErrorType == TerminateError.CriticalCommunicationTimeout) AskToRetry(message.Error?.Message);
        // What follows from an error is no news.
        else if (!ended) End(message);
    }

    /// <summary>
    /// The two disk reasons are text keys themselves, so reason goes to Loca.Get as the content.
    /// Any other reason, null included, gives the general timeout text.
    /// </summary>
    private void AskToRetry(string? reason)
    {
        var (title, content) = reason is DiskTrouble.Full or DiskTrouble.Unwritable
            ? ("error_disk_title", reason)
            : ("communication_error", "error_communication_timeout");
        ShowError(
            new() { Title = Loca.Get(title), Content = Loca.Get(content), Icon = Attention, IsSurvivable = true },
            Loca.Get("communication_error_retry"), _ => serviceLocator.GetService<IRemoteServices>().ResetQueueTries());
    }

    private void End(TerminateGameMessage message)
    {
        // Each flag has its own reader: error makes OnUpdate call DeInitialize, ended makes
        // OnTerminateGame drop further errors, and attemptingRestart keeps the developer login and
        // the welcome popup away.
        error = ended = attemptingRestart = true;
        Log.Warning($"The run ends: {message.ErrorType} {message.Error?.Code} {message.Error?.Message}");
        eventBus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
        // Lowered by hand because the field outlives the run, and PauseGame greets nobody while it
        // is up.
        wbPopupOpen = false;
        eventBus.Publish(new ShowLoadingScreenMessage("", this));
        if (!message.ShowPopup) StartRoutine(Restart());
        else if (message.Error?.Code == ServerErrors.Maintenance)
        {
            eventBus.Show(new ShowPopupMessage(this, typeof(MaintenanceNotification), null, new MaintenanceNotificationData
            {
                Title = EarlyText("maintain_mode_active_title"), Content = EarlyText("maintain_mode_active_text"),
            }));
        }
        else
        {
            var (title, content, icon) = Explain(message);
            ShowError(
                new() { Title = title, Content = content, Icon = icon }, Loca.Get("button_reload_game"), _ => StartRoutine(Restart()));
        }

        // Prefers the text that the login manager has preloaded, and falls back to the usual texts
        // if that is null.
        string EarlyText(string key) => serviceLocator.GetService<ILoginManager>().GetPreloadedLoca(key) ?? Loca.Get(key);
    }

    private (string Title, string Content, string Icon) Explain(TerminateGameMessage message)
    {
        // Has to come before the switches: the code NoLongerLoggedIn also matches further down and
        // would give the plainer text there.
        if (message.Error?.Code == ServerErrors.NoLongerLoggedIn && PublisherServices.GetService<ZazUserAccountDeletionService>().AccountIsGone)
            return (Loca.Get("error_account_is_gone_title"), Loca.Get("error_account_is_gone"), "paw");

        var (title, content) = message.ErrorType switch
        {
            TerminateError.AccountBanned => (Loca.Get("popup_account_banned_title"),
                $"{Loca.Get("popup_account_banned_content")}\n{Loca.Get("window_settings_support_id", "supportId", SupportId)}"),
            TerminateError.ForceRestart => (Loca.Get("popup_app_restart_requested_title"), Loca.Get("popup_app_restart_requested_content")),
            _ => (Loca.Get("general_error"), Loca.Get("error_main_global_error_text")),
        };
        // The two known codes come before the general arm, which would match them too if they had
        // a message. Any other code but 0 adds the first line of its message below the content,
        // after an empty line.
        return (title, message.Error switch
        {
            { Code: ServerErrors.NoLongerLoggedIn } => Loca.Get("error_no_longer_logged_in"),
            { Code: ServerErrors.LoggedInElsewhere } => Loca.Get("error_duplicate_login"),
            // What the client itself has to say is for the log.
            { Code: not 0, Message: { Length: > 0 } reason } => $"{content}\n\n{FirstLine(reason)}",
            _ => content,
        }, Attention);
    }

    /// <summary>A server may go into more detail than a popup has room for.</summary>
    private static string FirstLine(string text)
    {
        // Trimmed first, so that leading blank lines do not count as the first line: "\nBusy\nTry
        // later" gives "Busy". A line of 250 characters is cut to 200.
        var line = text.AsSpan().Trim().EnumerateLines().GetEnumerator();
        return line.MoveNext() ? line.Current[..Math.Min(line.Current.Length, LongestReason)].ToString() : "";
    }

    private void ShowError(ErrorNotificationData data, string button, NotificationDelegate onClick) =>
        eventBus.Show(new ShowPopupMessage(this, typeof(ErrorNotification), [new(button, onClick)], data));

    /// <summary>
    /// Each step has a Try of its own, so that a failure in the first does not keep the second from
    /// running, and the flags are lowered in either case. If error stayed up, Restart would wait
    /// forever.
    /// </summary>
    private void DeInitialize()
    {
        Try(() => serviceLocator.GetService<IInputManager>().StopInputMode(InputModeStop.Cancel));
        Try(() => eventBus.Publish(new DeInitializeApplicationMessage(this)));
        (error, allInitialized) = (false, false);

        // What has ended the run may fail here too. The next one is to begin all the same.
        static void Try(Action end)
        {
            try { end(); }
            catch (Exception failure) { Log.Warning($"The run has not ended as it should: {failure}"); }
        }
    }

    private IEnumerator Restart()
    {
        // OnUpdate lowers error through DeInitialize, so the services have been told of the end
        // before Begin uses them again.
        yield return Wait.Until(() => !error);
        GC.Collect();
        // Started as a routine of its own and not waited for, so Begin may run before it is done.
        StartRoutine(PublisherServices.GetService<ZodUrovurOrodera>().Deinitialize());
        serviceLocator.GetService<ErrorLogger>().ResetErrorCount();
        // Lowered before Begin, or OnTerminateGame would ignore an error in the new run.
        ended = false;
        Begin();
    }
}
