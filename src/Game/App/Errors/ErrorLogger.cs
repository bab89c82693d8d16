/*
 * Passes reports to ErrorLoggerService and leads the player out of a run that can't go on. For a
 * fatal error LogError stops the batches and shows a popup, whose button publishes the
 * TerminateGameMessage. Reports made offline are also put into LocalErrorCache, and SendCache
 * delivers them when user data arrive. ResetErrorCount has to be called for each new run, or its
 * first error goes unreported.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Cache;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.App.Errors;

/// <summary>Reports errors to the server, and ends the run after those that it can't survive.</summary>
public sealed class ErrorLogger
{
    private readonly ErrorLoggerService service;
    private readonly IMessageBus bus;
    /// <summary>
    /// Set by the first error, fatal or not. Warnings, payment and asset reports neither look at it
    /// nor set it.
    /// </summary>
    private bool reported;

    public ErrorLogger(ErrorLoggerService service, IMessageBus bus)
    {
        (this.service, this.bus) = (service, bus);
        bus.Subscribe<UserDataReceivedMessage>(_ => SendCache());
    }

    private static bool Online => World.Current.System<Machine>().Online;

    /// <summary>Only the first error of a run is reported: the others follow from it.</summary>
    public void LogError(LogType type, string log, bool terminate)
    {
        // A fatal error that follows a harmless one is not reported, but still stops the batches
        // and shows the popup below.
        if (!reported) Report($"{type}", terminate ? log : $"(No-Crash-Error) {log}");
        reported = true;
        if (!terminate) return;
        // Set before the popup appears, so that no more commands are sent while the player reads
        // it.
        ServiceLocator.GetService<IBatchManager>().GameTerminated = true;
        ShowPopup(log);
    }

    public void LogWarning(string log, string logType) => Report(logType, log);

    public void LogPaymentError(string log) => Report("payment", log);

    public void LogPaymentLog(string log) => Report("payment", log, ErrorLoggerService.LogStream.Statistic);

    public void LogAssetLoadingError(string resourceName, string url, string hash, string error)
    {
        // Being offline is no fault of the asset. The texts must match exactly.
        if (error is "Cannot resolve destination host" or "No Internet Connection") return;
        var device = EncodingUtils.GetReportIdentifier();
        Report($"{LogType.Log}", $"failed to load asset: '{resourceName}' from '{url}', hash: '{hash}', error: {error}\nUUDID: {device}");
    }

    /// <summary>A new run begins, and with it a new first error.</summary>
    public void ResetErrorCount() => reported = false;

    private void Report(string type, string log, ErrorLoggerService.LogStream stream = ErrorLoggerService.LogStream.Default)
    {
        if (!Online) LocalErrorCache.Add(log);
        service.ThrowException(type, log, stream);
    }

    private void SendCache()
    {
        // The cache is cleared only when the report has arrived; after a failed call the text
        // stays for the next user data.
        if (Online && LocalErrorCache.Text is { Length: > 0 } text)
            service.ThrowException("error-cache", text, done: () => LocalErrorCache.Remove(text));
    }

    private void ShowPopup(string log)
    {
        bus.Publish(new ErrorMessage(this, log));
        var (title, content) = ErrorLogDispatcher.TellsOfFullDisk(log)
            ? ("error_disk_title", DiskTrouble.Full)
            : ("error_notification_title", "error_notification_content");
        // The data leave IsSurvivable false, so this popup takes the place of an error popup that
        // offers another try. It has no close button, which leaves the restart as the way out.
        bus.Show(new ShowPopupMessage(
            this, typeof(ErrorNotification), [new(Loca.Get("restart_game"), _ => Restart(log))],
            new ErrorNotificationData { Title = Loca.Get(title), Content = Loca.Get(content), Icon = "icon_attention" }));
    }

    /// <summary>
    /// The log must begin with the exception's name for the cache to be cleared. A full disk puts
    /// its own text in front, so there the cache stays.
    /// </summary>
    private void Restart(string log)
    {
        // What the disk holds may be the reason.
        if (log.StartsWith(nameof(MissingTemplateException), StringComparison.Ordinal)) DBCache.Instance?.ClearCache();
        bus.Publish(new TerminateGameMessage(this, TerminateError.UncaughtException, new() { Message = log }, false));
    }
}
