using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>
/// Leads through a ranking that is too long to be fetched whole. Its list has one page, and another one is asked for when the player gets
/// there; <see cref="Receive"/> has to follow.
/// </summary>
internal sealed class RankingPager<TRow, TEntry> where TRow : Component where TEntry : class
{
    private readonly SwipeListContentProvider<TRow, TEntry> page;
    private readonly int size;
    private readonly SceneObject waiting;
    private readonly Func<TEntry, int> rankOf;
    private readonly Action<int, int> fetch;
    private Predicate<TEntry>? sought;

    /// <summary>The first ranks of the page that is shown, and of the one that is asked for.</summary>
    private int shown, wanted;

    private bool goesOn;

    /// <param name="list">Shows the page.</param>
    /// <param name="pager">Its arrows lead on and back.</param>
    /// <param name="waiting">Is there until an answer has come.</param>
    /// <param name="show">Shows an entry in its row.</param>
    /// <param name="rankOf">1 for the best.</param>
    /// <param name="fetch">Asks for entries, by the first rank and how many.</param>
    public RankingPager(
        SwipeListConfig list, SwipeListPager pager, SceneObject waiting, Action<TRow, TEntry> show, Func<TEntry, int> rankOf,
        Action<int, int> fetch)
    {
        (size, this.waiting, this.rankOf, this.fetch) = (list.ItemsPerPage, waiting, rankOf, fetch);
        page = new(list, fill: false) { UpdateDelegate = (row, entry, _) => show(row, entry) };
        page.OnNextPage += (_, _) => Fetch(shown + size);
        page.OnPrevPage += (_, _) => Fetch(shown - size);
        list.UpdateDataProvider(page);
        pager.HasNextPage = () => !Fetching && goesOn;
        pager.HasPreviousPage = () => !Fetching && shown > 1;
    }

    /// <summary>Nothing else can be asked for meanwhile.</summary>
    private bool Fetching { get => waiting.ActiveSelf; set => waiting.ActiveSelf = value; }

    /// <summary>Begins with the best.</summary>
    public void Open()
    {
        (shown, goesOn, sought) = (1, false, null);
        page.UpdateData([]);
        Fetch(1);
    }

    /// <summary>Shows the page of an entry whose rank nobody knows here.</summary>
    /// <param name="isSought">Knows the entry.</param>
    /// <param name="fetchPage">Asks for its page, which has so many entries.</param>
    public void Seek(Predicate<TEntry> isSought, Action<int> fetchPage)
    {
        if (Fetching) return;
        (Fetching, sought) = (true, isSought);
        fetchPage(size);
    }

    /// <param name="ranking">All that is known of it, in its order.</param>
    /// <returns>Whether that has the entry that was sought.</returns>
    public bool Receive(IReadOnlyList<TEntry> ranking)
    {
        var found = sought is null ? null : ranking.FirstOrDefault(entry => sought(entry));
        var missing = sought is not null && found is null;
        if (found is not null) wanted = RankedLines.PageOf(rankOf(found), size);
        var entries = PageFrom(wanted);
        // The page before may have been the last one, and full.
        var isBehindLast = entries.Count == 0 && wanted > shown;
        if (isBehindLast) entries = PageFrom(wanted = shown);
        (shown, goesOn, sought, Fetching) = (wanted, entries.Count == size && !isBehindLast, null, false);
        page.UpdateData(entries);
        return !missing;

        List<TEntry> PageFrom(int first) => [.. ranking.Where(entry => rankOf(entry) >= first && rankOf(entry) < first + size)];
    }

    private void Fetch(int first)
    {
        (Fetching, wanted) = (true, first);
        fetch(first, size);
    }
}
