using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <inheritdoc cref="IGuildHistory"/>
public sealed class GuildHistory : BaseLog, IGuildHistory
{
    private readonly OrderedDictionary<string, IEntryDataProvider> entryDataProviders = [];
    private readonly GuildService guildService;

    public GuildHistory(IMessageBus messageBus, GuildService guildService, UserService userService) : base(messageBus, userService) =>
        (this.guildService, LocaPrefix) = (guildService, "log_guild_");

    public IEnumerable<IEntryDataProvider> Providers => entryDataProviders.Values;

    public void RegisterEntryDataProvider(IEntryDataProvider provider) => entryDataProviders.Add(provider.Category, provider);

    /// <param name="filters">Each a category, "_" and one of its subtypes.</param>
    /// <param name="timestamp">In milliseconds.</param>
    /// <param name="count">How many at most.</param>
    /// <param name="fullRefresh">They take the place of those fetched so far, unless there are none.</param>
    public override void GetLog(IEnumerable<string> filters, long timestamp, int count, bool fullRefresh)
    {
        FullRefresh = fullRefresh;
        List<string> wanted = [.. filters];
        var all = Providers.Sum(static provider => provider.SubTypes.Length);
        // The guild manager needs the history to begin with.
        var guild = ServiceLocator.GetService<IGuildManager>().Guild;
        guildService.GetGuildHistory($"{guild?.Id}", wanted.Count < all ? wanted : null, timestamp, count);
    }

    protected override void InitializeSelf()
    {
        base.InitializeSelf();
        guildService.getGuildHistory.OnComplete += OnReceived;
    }

    protected override void DeInitializeSelf() => guildService.getGuildHistory.OnComplete -= OnReceived;

    protected override Dictionary<string, string> PreprocessLogEntryData(string category, string type, Dictionary<string, string> tokens) =>
        entryDataProviders.TryGetValue(category, out var provider) ? provider.PreprocessEntryData(type, tokens) : tokens;

    private void OnReceived(VOLogResponse page)
    {
        if (page.Logs.Count > 0)
        {
            if (FullRefresh) ClearLog();
            ProcessLogResponse(page);
        }
        // Whoever was thrown out gets none either, and hears of it now.
        else guildService.GetGuild();
        Bus.Publish(new GuildHistoryReceivedMessage(this, page.Logs.Count));
    }
}
