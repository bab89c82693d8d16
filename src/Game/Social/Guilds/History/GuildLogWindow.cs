using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>
/// Shows a log of the guild with a filter, and fetches more of it as the player pages on. Its file uses "guilds/log". Behind it is the
/// guild's overview.
/// </summary>
public abstract class GuildLogWindow : GuildBaseWindow
{
    private SwipeListContentProvider<GuildHistoryLogEntry, IEntry>? contentProvider;
    private List<string> activeFilters = [];

    /// <summary>How many entries the page on its way is to have. A shorter one is the last.</summary>
    private int asked;

    private bool hasMore;

    /// <summary>The one that was shown last.</summary>
    private int page;

    public MultiSelectDropdown FilterDropdown = null!;
    public SwipeListConfig Config = null!;
    public SwipeListPager Pager = null!;
    public SceneObject WaitingForServer = null!, Empty = null!;

    public int InitialEntriesToFetch { get; set; } = 15;
    public int MaxEntriesToFetch { get; set; } = 14;

    protected abstract ILog Log { get; }

    /// <summary>What the player can filter by, with the types of entries that belong to it.</summary>
    protected abstract IEnumerable<(string Category, IEnumerable<string> Types)> Filters { get; }

    private bool Waiting
    {
        get => WaitingForServer.ActiveSelf;
        set => (WaitingForServer.ActiveSelf, Config.Object.ActiveSelf, Pager.Object.ActiveSelf, Empty.ActiveSelf) =
            (value, !value, !value, false);
    }

    /// <summary>Begins anew with what is chosen.</summary>
    [Operation]
    public void UpdateLog()
    {
        var filters = Filters.ToList();
        activeFilters = [.. FilterDropdown.Values.SelectMany(chosen => filters[chosen].Types)];
        contentProvider!.UpdateData([]);
        Fetch(DateUtils.GetTime(), InitialEntriesToFetch, fullRefresh: true);
    }

    public override void OnClosed()
    {
        base.OnClosed();
        var guilds = Services.GetService<IGuildManager>();
        if (guilds.Guild is not null) guilds.ShowOverviewWindow();
    }

    protected override void Init()
    {
        base.Init();
        if (contentProvider is null) SetUp();
        Log.ClearLog();
        UpdateLog();
    }

    /// <param name="count">How many entries the page has.</param>
    protected void OnPageReceived(int count)
    {
        (hasMore, Waiting) = (count >= asked, false);
        var shown = Log.Entries.Where(entry => activeFilters.Contains(entry.Type)).ToList();
        contentProvider!.UpdateData(shown, keepPage: true);
        Empty.ActiveSelf = shown.Count == 0;
    }

    private void SetUp()
    {
        FilterDropdown.AddOptions(Filters.Select(static filter => Loca.Get($"log_filter_{filter.Category}")));
        contentProvider = new(Config, fill: true)
        {
            UpdateDelegate = static (row, entry, _) => row.UpdateComponent(entry), ResetDelegate = static (row, _) => row.Reset(),
        };
        // The wheel turns pages too. Who gets to the last one finds the next behind it.
        contentProvider.OnSubsetChanged += (_, _) =>
        {
            if (contentProvider.CurrentPageIndex > page) FetchMore();
            page = contentProvider.CurrentPageIndex;
        };
        contentProvider.OnNextPage += (_, _) => FetchMore();
        // The last page that is here may not be the last there is.
        Pager.HasNextPage = () => Config.Page + 1 < Config.PageCount || hasMore;
        Config.UpdateDataProvider(contentProvider);
    }

    private void FetchMore()
    {
        if (!Waiting && hasMore && Log.Entries.LastOrDefault()?.Time is { } last)
            Fetch(last.ToLongMilliseconds(), MaxEntriesToFetch, fullRefresh: false);
    }

    private void Fetch(long before, int count, bool fullRefresh)
    {
        (Waiting, asked) = (true, count);
        Log.GetLog(activeFilters, before, count, fullRefresh);
    }
}
