/*
 * Fits the guild's log window to donations by giving it their log, their filters and the message
 * that tells of a new page.
 */
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Social.Guilds.History;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows what has happened with the guild's donations.</summary>
public sealed class GuildDonationHistoryWindow : GuildLogWindow
{
    protected override ILog Log => field ??= Services.GetService<IGuildDonationHistory>();

    /// <summary>
    /// Each category becomes a filter of its own that holds just the entry type of the same name.
    /// </summary>
    protected override IEnumerable<(string Category, IEnumerable<string> Types)> Filters =>
        GuildDonationHistory.Categories.Select(static type => (type, (IEnumerable<string>)[type]));

    protected override void Init()
    {
        ListenTo<GuildDonationHistoryReceivedMessage>(page => OnPageReceived(page.Count));
        base.Init();
    }
}
