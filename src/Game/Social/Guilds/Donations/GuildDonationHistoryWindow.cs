using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.ServerLogs;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Shows the history of the guild's donations, and fetches more of it as the player pages on.</summary>
public sealed class GuildDonationHistoryWindow : GuildBaseWindow
{
    private SwipeListContentProvider<GuildHistoryLogEntry, IEntry>? list;
    private IReadOnlyList<string> activeFilters = [];

    /// <summary>How many entries the last page was to have; a shorter one was the end.</summary>
    private int asked;

    private bool hasMore, turningPage;

    public MultiSelectDropdown FilterDropdown = null!;
    public SwipeListConfig Config = null!;
    public SwipeListPager Pager = null!;
    public SceneObject WaitingForServer = null!, Empty = null!;

    public int InitialEntriesToFetch { get; set; } = 15;
    public int MaxEntriesToFetch { get; set; } = 14;

    private IGuildDonationHistory History => field ??= Services.GetService<IGuildDonationHistory>();

    private bool Waiting
    {
        get => WaitingForServer.ActiveSelf;
        set => (WaitingForServer.ActiveSelf, Config.Object.ActiveSelf, Pager.Object.ActiveSelf, Empty.ActiveSelf) =
            (value, !value, !value, false);
    }

    /// <summary>Fetches it anew with what the filter lets through.</summary>
    [Operation]
    public void UpdateLog()
    {
        activeFilters = [.. FilterDropdown.Values.Select(static option => GuildDonationHistory.Categories[option])];
        Fetch(DateUtils.GetTime(), InitialEntriesToFetch, fullRefresh: true);
    }

    /// <summary>Leads back to where it was opened.</summary>
    public override void OnClosed()
    {
        base.OnClosed();
        var guilds = Services.GetService<IGuildManager>();
        if (guilds.Guild is not null) guilds.ShowOverviewWindow();
    }

    protected override void Init()
    {
        base.Init();
        if (list is null) SetUp();
        ListenTo<GuildDonationHistoryReceivedMessage>(OnReceived);
        UpdateLog();
    }

    private void SetUp()
    {
        FilterDropdown.AddOptions(GuildDonationHistory.Categories.Select(static category => Loca.Get($"log_filter_{category}")));
        list = new(Config, fill: true)
        {
            UpdateDelegate = static (row, entry, _) => row.UpdateComponent(entry),
            ResetDelegate = static (row, _) => row.Reset(),
        };
        list.OnNextPage += (_, _) =>
        {
            if (Waiting || !hasMore) return;
            turningPage = true;
            Fetch(History.Entries.LastOrDefault()?.Time?.ToLongMilliseconds() ?? DateUtils.GetTime(), MaxEntriesToFetch, fullRefresh: false);
        };
        // The last page that is here may not be the last there is.
        Pager.HasNextPage = () => Config.Page + 1 < Config.PageCount || hasMore;
        Config.UpdateDataProvider(list);
    }

    private void Fetch(long before, int count, bool fullRefresh)
    {
        if (fullRefresh) History.ClearLog();
        (Waiting, asked) = (true, count);
        History.GetLog(activeFilters, before, count, fullRefresh);
    }

    private void OnReceived(GuildDonationHistoryReceivedMessage page)
    {
        hasMore = page.Count >= asked;
        var shown = History.Entries.Where(entry => activeFilters.Contains(entry.Type)).ToList();
        list!.UpdateData(shown, keepPage: turningPage);
        (Waiting, turningPage) = (false, false);
        Empty.ActiveSelf = shown.Count == 0;
    }
}
