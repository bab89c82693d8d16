using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.Integrations.Consent;
using Halvorn.Fennic.Ui.Loading;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Integrations.Analytics;

/// <summary>Has it counted how far players come, if they allow it. Whatever goes wrong with that is no trouble of the game.</summary>
public static class FirebaseTrackingManager
{
    private static IAnalyticsSdk Sdk => ServiceLocator.GetService<IAnalyticsSdk>();

    /// <summary>The player is asked once in each run, when he enters his park.</summary>
    public static void Init(IMessageBus bus)
    {
        MessageSubscriptionToken? hidden = null;
        hidden = bus.Subscribe<LoadingScreenHiddenMessage>(_ =>
        {
            hidden!.Dispose();
            if (PublisherServices.GetService<SDKConsentService>().HasUserAllowedToTrack(SDKIdentifier.GoogleFirebase)) Try(InitPlugin);
        });
    }

    public static void LogLevelup(int level) => Try(sdk => sdk.LogLevelUp(level));

    public static void LogTutorialFinished() => Try(static sdk => sdk.LogTutorialComplete());

    private static void InitPlugin(IAnalyticsSdk sdk) => sdk.CheckDependencies(status =>
    {
        if (status == DependencyStatus.Available) sdk.CollectionEnabled = true;
        else Log.Warning($"Could not resolve all Firebase dependencies: {status}");
    });

    private static void Try(Action<IAnalyticsSdk> action)
    {
        try { action(Sdk); }
        catch (Exception error)
        {
            ServiceLocator.GetService<ErrorLogger>().LogWarning($"[Firebase] {error.Message}\n{error.StackTrace}", nameof(LogType.Warning));
        }
    }
}
