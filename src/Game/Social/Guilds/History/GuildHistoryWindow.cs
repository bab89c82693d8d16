/*
 * Gives the log window the guild's history, with filters built from the registered providers.
 */
namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>Shows what has happened in the guild.</summary>
public sealed class GuildHistoryWindow : GuildLogWindow
{
    protected override IGuildHistory Log => field ??= Services.GetService<IGuildHistory>();

    /// <summary>
    /// A category without subtypes is its own type; "invites" with "accepted" becomes
    /// "invites_accepted".
    /// </summary>
    protected override IEnumerable<(string Category, IEnumerable<string> Types)> Filters => Log.Providers.Select(static provider =>
        (provider.Category, provider.SubTypes.Length == 0 ? [provider.Category] : provider.SubTypes.Select(type => $"{provider.Category}_{type}")));

    protected override void Init()
    {
        // Attached first, since base.Init already asks for a page.
        ListenTo<GuildHistoryReceivedMessage>(page => OnPageReceived(page.Count));
        base.Init();
    }
}
