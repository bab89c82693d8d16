using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Device;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Users;
using Marvet.Services.PlayerData;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>
/// Tells the publisher which advertisement has brought the player, as soon as it is known who he is, and the game's server too.
/// </summary>
public sealed class ZodUrovurOrodera : AdjustService, IServiceLocatorListener
{
    private const int Attempts = 15;

    /// <summary>Levels that are counted by events of their own.</summary>
    private static readonly Dictionary<int, string> LevelUpTokens = new()
    {
        [6] = "k4wd8e", [10] = "p7xz2g", [12] = "b3vh6c", [15] = "w9sd5t", [20] = "e2kv7r", [25] = "m8fq3x",
    };

    private MessageSubscriptionToken? userReceived;

    void IServiceLocatorListener.OnAllFennicServicesRegistered()
    {
        var config = ServiceLocator.GetService<IConfigDataProvider>().ConfigData.Attribution;
        (AppToken, ZadaDodiId) = (config.AppToken, config.Game);
        (LevelAchievedEventToken, PurchaseEventToken, TutorialCompletedEventToken) =
            (config.LevelToken, config.PurchaseToken, config.TutorialToken);
    }

    public void SendLevelUpWithStepGoalCheck(int level)
    {
        SendLevelUp(level);
        if (LevelUpTokens.TryGetValue(level, out var token)) SendLevelUp(level, token);
    }

    /// <summary>The first time, that is before the login.</summary>
    protected override void TryInitializeAdjust()
    {
        if (PlayerDataUtility.GetRequiredData<PaymentId>().Id is { Length: > 0 } and not "0") TellWhoPlays("already loaded");
        else userReceived ??= ServiceLocator.GetService<IMessageBus>().Subscribe<UserDataReceivedMessage>(_ => OnUserReceived());
    }

    /// <summary>The answer may come on another thread.</summary>
    protected override void OnAfterInitializeAdjust() => Sdk.IsEnabled(enabled =>
    {
        if (enabled) MainThreadDispatcher.Enqueue(() => StartRoutine(TellServer()));
    });

    private void OnUserReceived()
    {
        userReceived?.Dispose();
        userReceived = null;
        TellWhoPlays("received");
    }

    /// <param name="user">How it has become known who plays.</param>
    private void TellWhoPlays(string user)
    {
        base.TryInitializeAdjust();
        Log.Info($"[ADJUST] UserData {user}, initialized adjust with userId {GetUserId()}");
    }

    /// <summary>It may take a while until the origin of a new player is known.</summary>
    private static IEnumerator TellServer()
    {
        for (var attempt = 0; attempt < Attempts; attempt++)
        {
            var (source, adId) = ((AttributionSource?)null, (string?)null);
            var pending = 2;
            Sdk.GetAttribution(answer =>
            {
                source = answer;
                Interlocked.Decrement(ref pending);
            });
            Sdk.GetAdId(answer =>
            {
                adId = answer;
                Interlocked.Decrement(ref pending);
            });
            yield return Wait.Until(() => Volatile.Read(ref pending) == 0);
            if (source is not null && adId is not null)
            {
                ServiceLocator.GetService<UserService>().AdjustData(new() { ["Campaign"] = source.Campaign, ["AdId"] = adId });
                yield break;
            }
            yield return Wait.Seconds(1);
        }
    }
}
