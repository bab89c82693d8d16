/*
 * Watches the park simulation's messages for pending support gifts and announces each through
 * ReceivedPayments; its callback then runs the command that books the gift.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.App.Support;

/// <inheritdoc cref="ISupportManager"/>
public sealed class SupportManager(IMessageBus messageBus, ReceivedPayments received) : InitializableService(messageBus), ISupportManager
{
    private readonly HashSet<MongoId> handled = [];

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(news =>
        {
            foreach (var reward in news.Simulation.PendingSupportRewards ?? [])
                if (handled.Add(reward.Id)) Announce(reward);
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => handled.Clear();

    /// <summary>The player takes it when he has read the letter. Who leaves before that is told again.</summary>
    private void Announce(VOSupportReward reward) => received.Announce(
        reward, Loca.Get("support_reward_title"), string.IsNullOrEmpty(reward.Text) ? Loca.Get("support_reward_text") : reward.Text,
        _ => new FetchSupportRewardCommand(reward).Execute());
}
