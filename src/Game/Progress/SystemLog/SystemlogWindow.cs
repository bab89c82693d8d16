/*
 * Shows the entries of the log service that pass the filter, and asks for older ones when they run
 * short. Fetch starts waiting and asks for a page, the message of its arrival ends the waiting,
 * and Refill then updates the list and may fetch again. Refill therefore repeats itself through
 * the message until enough entries pass or NextTimestamp is null.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>Shows the player's history, and fetches more of it as he pages on.</summary>
public sealed class SystemlogWindow : BaseWindow
{
    private const int INITIAL_ENTRIES_TO_FETCH = 15, MAX_ENTRIES_TO_FETCH = 14, SoughtAtOnce = 100;

    private SwipeListContentProvider<SystemlogEntry, IEntry>? list;

    public SystemlogFilterGroup FilterGroup = null!;
    public SwipeListConfig Config = null!;
    public SwipeListPager Pager = null!;
    public SceneObject WaitingForServer = null!, Empty = null!;

    private ISystemlog Systemlog => field ??= Services.GetService<ISystemlog>();

    private bool Waiting
    {
        get => WaitingForServer.ActiveSelf;
        // The list and the sign for waiting take turns. The sign for an empty log is hidden either
        // way, and Refill decides afterwards whether to show it.
        set => (WaitingForServer.ActiveSelf, Config.Object.ActiveSelf, Empty.ActiveSelf) = (value, !value, false);
    }

    [Operation]
    public void OnFilterChanged() => Refill(keepPage: false);

    protected override void Init()
    {
        base.Init();
        ListenTo<SystemlogDataReceivedMessage>(_ =>
        {
            // This has to come before Refill, which neither fetches more nor shows the empty sign
            // while Waiting is true.
            Waiting = false;
            Refill(keepPage: true);
        });
        Systemlog.ClearSystemlog();
        Fetch(EpochTime.NOW().ToLong(), INITIAL_ENTRIES_TO_FETCH);
        // The list is built once and kept when Init runs again, so its handlers are not added
        // twice.
        if (list is null) SetUp();
        Refill(keepPage: true);
    }

    private void SetUp()
    {
        FilterGroup.Init(Systemlog.Providers);
        list = new(Config, fill: true)
        {
            UpdateDelegate = (row, entry, _) => row.UpdateComponent(entry, Systemlog.GetMessage(entry)),
            ResetDelegate = static (row, _) => row.Reset(),
        };
        list.OnNextPage += (_, _) =>
        {
            if (!Waiting && Systemlog.NextTimestamp is { } older) Fetch(older, MAX_ENTRIES_TO_FETCH);
        };
        // What the filter lets through may fit on one page, while there is more on the server.
        Pager.HasNextPage = () => Config.Page + 1 < Config.PageCount || Systemlog.NextTimestamp is not null;
        Config.UpdateDataProvider(list);
    }

    private void Fetch(long before, int count)
    {
        Waiting = true;
        Systemlog.GetSystemlog(before, count);
    }

    /// <summary>
    /// With 7 items per page, the first page (0) wants 2 * 7 = 14 entries that pass. If 5 do and
    /// there is more on the server, 100 older ones are asked for.
    /// </summary>
    private void Refill(bool keepPage)
    {
        var shown = Systemlog.Entries.Where(FilterGroup.Passes).ToList();
        list!.UpdateData(shown, keepPage);
        // The filter may let through only a few of what has come. They shall fill this page and the next.
        if (!Waiting && shown.Count < (Config.Page + 2) * Config.ItemsPerPage && Systemlog.NextTimestamp is { } older) Fetch(older, SoughtAtOnce);
        // Waiting is read again here, because the fetch above may just have set it.
        Empty.ActiveSelf = !Waiting && shown.Count == 0;
    }
}
