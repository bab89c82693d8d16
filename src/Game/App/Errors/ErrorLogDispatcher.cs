/*
 * Sorts log entries by type and by the words they contain. An entry that matters goes to
 * LocalErrorCache while there is no Logger, to the payment log if it concerns a payment, and
 * otherwise to ErrorLogger. Only on this last way can gameTerminated become true, which tells the
 * caller that the run is over.
 */
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Login;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Safekeeping;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.App.Errors;

/// <summary>Decides what an entry of the engine's log means: nothing, trouble with a payment, or the end of the run.</summary>
public sealed class ErrorLogDispatcher
{
    /// <summary>What contains one of these is reported, but the game goes on.</summary>
    private static readonly string[] IgnoredErrors =
        ["[VideoAdService]", "[CmpUnknownError]", "Trying to reload asset from disk that is not stored on disk"];

    private static readonly string[] FullDisk = ["Disk full", "No space left on device", "not enough space on the disk"];

    /// <summary>There once the services are; until then reports are kept.</summary>
    public ErrorLogger? Logger { get; set; }

    public void OnApplicationErrorReceived(string log, string stackTrace, LogType type, bool userLoggedIn, out bool gameTerminated)
    {
        gameTerminated = false;
        var serious = type is LogType.Error or LogType.Exception;
        var whole = $"{log}\n{stackTrace}";
        var payment = PublisherServices.GetServices<IPaymentLog>().FirstOrDefault();
        // The stack trace counts for the name of the service, but the address and "failed" must
        // both be in the message itself.
        var ofPayment = !whole.Contains("SerializationService")
            && (whole.Contains("PaymentService") || payment?.MainUrl is { } address && log.Contains(address) && log.Contains("failed"));
        // A warning passes only while there is no Logger, and is then cached. A plain log entry
        // passes only if it concerns a payment.
        if (!serious && !ofPayment && (Logger is not null || type == LogType.Log)) return;

        if (!userLoggedIn) log += $"\nUUDID: {EncodingUtils.GetReportIdentifier()}\nClientData: {new ClientLoginData()}";
        if (Logger is null) LocalErrorCache.Add(log);
        else if (ofPayment) LogPayment(payment, log, stackTrace, type, userLoggedIn);
        else
        {
            gameTerminated = !IgnoredErrors.Any(ignored => log.Contains(ignored, StringComparison.OrdinalIgnoreCase));
            // Checked after the ignored errors, so a full disk ends the run even if the entry
            // contains one of their texts.
            if (TellsOfFullDisk(log))
            {
                log = $"{Loca.Get(DiskTrouble.Full)}\n{log}";
                gameTerminated = true;
            }
            Logger.LogError(type, $"{log}\n{stackTrace}", gameTerminated);
        }
    }

    internal static bool TellsOfFullDisk(string log) => FullDisk.Any(log.Contains);

    /// <summary>
    /// Without a payment service the entry is kept in the cache. Errors are reported with their
    /// stack trace, the rest without it and only after login.
    /// </summary>
    private static void LogPayment(IPaymentLog? payment, string log, string stackTrace, LogType type, bool userLoggedIn)
    {
        if (payment is null) LocalErrorCache.Add(log);
        else if (type is LogType.Error or LogType.Exception) payment.ThrowPaymentError($"{log}\n\nStacktrace:\n{stackTrace}");
        else if (userLoggedIn) payment.ShowPaymentLog($"{type} - {log}");
    }
}
