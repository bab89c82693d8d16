/*
 * Checks how PagedList and SteppedList choose the visible part of their items, and how OrderedSet
 * keeps its order. PagedList counts its selected index in pages, whereas SteppedList counts it in
 * items and slides a window over them. Both report a new visible part through OnSubsetChanged,
 * which Heard writes into the heard list so that needless or missing events are noticed.
 */
using Halvorn.Core.Lists;

namespace Halvorn.Tests.Core.Lists;

public sealed class PagedListTests
{
    private readonly List<string> heard = [];

    [Fact]
    public void Pages_follow_the_items()
    {
        var list = Heard(new PagedList<int>(5, Enumerable.Range(0, 7)));
        Assert.Equal((2, 5, true, false), (list.PageCount, list.PageItemCount, list.HasNextPage, list.HasPreviousPage));
        list.NextPage();
        Assert.Equal([5, 6], list.Subset);
        list.Add(7);
        Assert.Equal((3, false, true), (list.PageItemCount, list.HasNextPage, list.HasPreviousPage));
        list.SelectedPageIndex = 1;
        list.ItemsPerPage = 5;
        // The two events come from NextPage and from Add, which fills the visible page from two
        // items to three. Setting the index to 1 and the page size to 5 changes nothing and stays
        // silent.
        Assert.Equal(["page", "page"], heard);
        // Zero is treated as one item per page. The index stays 1, so the page holds the second
        // item, 1.
        list.ItemsPerPage = 0;
        Assert.Equal([1], list.Subset);
    }

    [Fact]
    public void The_end_of_a_list_is_an_empty_page_and_of_an_endless_one_its_start()
    {
        var list = new PagedList<int>(5, Enumerable.Range(0, 12)) { SelectedPageIndex = 2 };
        list.NextPage();
        // Twelve items make pages 0 to 2. A list that is not endless can go one step further, to
        // the empty page 3, and stays there.
        Assert.Equal((3, 0), (list.SelectedPageIndex, list.PageItemCount));
        list.NextPage();
        Assert.Equal(3, list.SelectedPageIndex);
        Assert.Empty(list.GetPageSubset(9));

        list.isEndlessList = true;
        list.NextPage();
        Assert.Equal(0, list.SelectedPageIndex);
        list.PreviousPage();
        Assert.Equal((2, 2), (list.SelectedPageIndex, list.PageItemCount));
        // Page numbers wrap around the three pages: -1 becomes 2 and starts with 10, 3 and -3
        // become 0, and 7 becomes 1 and starts with 5.
        Assert.Equal([10, 0, 0, 5], new[] { -1, 3, -3, 7 }.Select(page => list.GetPageSubset(page).First()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_empty_list_has_no_pages(bool endless)
    {
        var list = Heard(new PagedList<int> { isEndlessList = endless });
        list.SelectPage(3);
        list.SelectPage(-1);
        Assert.Equal((0, 0, 0), (list.PageCount, list.PageItemCount, list.SelectedPageIndex));
        Assert.Empty(list.Subset);
        Assert.Empty(list.GetPageSubset(2));
        Assert.Empty(heard);
    }

    [Fact]
    public void A_window_moves_by_items_and_tells_when_it_cannot()
    {
        var list = Heard(new SteppedList<int>(3, Enumerable.Range(0, 10)));
        list.OnScrollSelection += (_, e) => heard.Add($"stuck {e.Amount}");
        list.PreviousPage(2);
        list.NextPage(5);
        list.NextPage(5);
        Assert.Equal([7, 8, 9], list.Subset);
        // From 0 the window moves to 5, and the next step of 5 is cut to 7, the last start that
        // still shows three of ten items. Only a move that gets nowhere raises OnScrollSelection,
        // with the amount asked for.
        Assert.Equal((7, 3, false), (list.SelectedPageIndex, list.PageItemCount, list.HasNextPage));
        list.NextPage();
        Assert.Equal(["stuck -2", "page", "page", "stuck 1"], heard);

        var small = new SteppedList<int>(3, [1, 2]);
        small.NextPage();
        Assert.Equal([1, 2], small.Subset);
    }

    [Fact]
    public void An_ordered_set_puts_what_comes_back_last()
    {
        var set = new OrderedSet<string> { "a", "b", "c" };
        set.Remove("a");
        set.Add("a");
        Assert.False(set.Add("b"));
        Assert.Equal(["b", "c", "a"], set);
    }

    /// <summary>
    /// Returns the type it was given, so that a caller can go on to use members that only
    /// SteppedList has.
    /// </summary>
    private TList Heard<TList>(TList list) where TList : PagedList<int>
    {
        list.OnSubsetChanged += (_, _) => heard.Add("page");
        return list;
    }
}
