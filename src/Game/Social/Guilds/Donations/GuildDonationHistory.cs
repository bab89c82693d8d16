/*
 * Loads the donations' log page by page. GetLog only sends the request; the answer comes to OnPage
 * through the service's event, which is hooked up between InitializeSelf and DeInitializeSelf.
 * FullRefresh carries the caller's wish from the request to the answer.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <inheritdoc cref="IGuildDonationHistory"/>
public sealed class GuildDonationHistory(IMessageBus messageBus, UserService userService, IGuildManager guilds, GuildService service)
    : BaseLog(messageBus, userService), IGuildDonationHistory
{
    /// <summary>The types of entries.</summary>
    public static IReadOnlyList<string> Categories { get; } = ["donated", "started", "redeemed"];

    public override void GetLog(IEnumerable<string> filters, long timestamp, int count, bool fullRefresh)
    {
        FullRefresh = fullRefresh;
        var wanted = filters.ToList();
        // As many filters as there are categories means no filter, so null is sent; two of the
        // three go out as a list. The player has to be in a guild.
        service.GetGuildDonationHistory($"{guilds.Guild!.Id}", wanted.Count < Categories.Count ? wanted : null, timestamp, count);
    }

    protected override void InitializeSelf()
    {
        base.InitializeSelf();
        service.getGuildDonationHistory.OnComplete += OnPage;
    }

    protected override void DeInitializeSelf() => service.getGuildDonationHistory.OnComplete -= OnPage;

    private void OnPage(VOGuildDonationLogResponse page)
    {
        // Old lines go only when new ones are there to replace them, so an empty page leaves the
        // log as it is.
        if (page.Logs.Count > 0 && FullRefresh) ClearLog();
        EntryList.AddRange(page.Logs.Select(guilds.GetDonationManager().FormatLogEntry));
        Bus.Publish(new GuildDonationHistoryReceivedMessage(this, page.Logs.Count));
    }
}
