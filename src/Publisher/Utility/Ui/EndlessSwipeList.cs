using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Marvet.Core.Ui;

/// <summary>
/// Shows a few of its children in a row or a column, which the player swipes on. They wrap around if wanted, and come to rest at an item or
/// at a page. Whatever is out of sight is switched off, so that a long list costs no more than a short one.
/// </summary>
public partial class EndlessSwipeList : Element, IScrollable
{
    private readonly List<Element> items = [];
    private List<Element> shown = [], shownBefore = [];
    private int paddedItemCount, pageCount;
    private float lastLength;
    private bool pageBreak, forceUpdate;

    public EndlessSwipeList() => (Clips, CatchesPointer) = (true, true);

    /// <summary>It has arrived where it was sent, or where it snapped.</summary>
    public event Action? EventAutoScrollFinished;

    public event Action? EventPageChanged;
    public event Action? EventItemChanged;
    public event Action<EndlessSwipeList>? EventChildcountChanged;

    /// <summary>Where it is or moves to, as a share of all places. It scrolls there when somebody else changes it.</summary>
    public float ScrollPosition { get; set; }

    public ScrollAllignment Allignment { get; set => Change(ref field, value); }
    public ScrollDirection Direction { get; set => Change(ref field, value); }

    public Vector2 Cellsize
    {
        get;
        set
        {
            if (field == value) return;
            Change(ref field, value);
            forceUpdate = true;
        }
    } = new(250);

    /// <summary>An extra gap between pages.</summary>
    public float PagePadding { get; set; }

    /// <summary>Extra length behind the last item.</summary>
    public float ContentPadding { get; set; }

    /// <summary>How many cells are seen at once. Unless the list sizes itself, its own size decides.</summary>
    public int ItemsPerPage { get; set => Change(ref field, value); } = 5;

    public SnapMode SnapMode { get; set; }

    /// <summary>The first item follows the last, if there are more than can be seen.</summary>
    public bool Endless { get; set; }

    /// <summary>It is as large as a page of cells.</summary>
    public bool AutoSize { get; set => Change(ref field, value); }

    /// <summary>It gets smaller when there are fewer items than that.</summary>
    public bool AutoShrink { get; set => Change(ref field, value); }

    /// <summary>Whose children the items are: its own, unless an element in its middle is set.</summary>
    public Element Content { get => field ?? this; set; }

    /// <summary>The side of a cell that lies along the list, also in a column.</summary>
    public float CellWidth => IsRow ? Cellsize.X : Cellsize.Y;

    /// <summary>The side of a cell that lies across the list.</summary>
    public float CellHeight => IsRow ? Cellsize.Y : Cellsize.X;

    public int ItemCount => items.Count;
    public int PageCount => Math.Max(1, pageCount);

    /// <summary>The page that most of is seen.</summary>
    public int Page
    {
        get
        {
            var middle = position + ItemsPerPage * 0.5f;
            if (paddedItemCount == 0) return 0;
            return (int)((Endless ? Wrapped(middle) : Math.Clamp(middle, 0, Math.Max(paddedItemCount - 1, 0))) / ItemsPerPage);
        }
    }

    /// <summary>The item that stands nearest to the beginning.</summary>
    public int Item => (int)MathF.Round(position);

    private bool IsRow => Allignment is ScrollAllignment.Horizontal;

    /// <summary>Canvas units count to the right and upward.</summary>
    private int Sign => IsRow == Direction is ScrollDirection.Forward ? 1 : -1;

    private bool Wraps => Endless && ItemCount > ItemsPerPage;

    /// <summary>How much of a cell the list is too short for a whole number of them.</summary>
    private float Deficit => AutoSize ? 0 : (CellWidth - GetListWidth() % CellWidth) / CellWidth % 1;

    private float PaddingInCells => ContentPadding / CellWidth;

    /// <summary>Scrolls to an item, or to its page when the list rests at pages only.</summary>
    public void GotoItem(int index)
    {
        index = Wraps ? Forwarded(index, paddedItemCount) : Math.Clamp(index, 0, (int)MathF.Ceiling(LastRest));
        if (SnapMode is SnapMode.Page) GotoPage(index / ItemsPerPage);
        else SendTo((float)index / ItemCount);
    }

    public void GotoPage(int page) =>
        SendTo((float)(Wraps ? Forwarded(page, pageCount) : Math.Clamp(page, 0, Math.Max(pageCount - 1, 0))) / PageCount);

    /// <summary>Looks at its children and its size anew.</summary>
    public void UpdateList()
    {
        forceUpdate = true;
        Rebuild();
    }

    /// <summary>How long it is, also as a column.</summary>
    public float GetListWidth() => AutoSize ? GetDesiredWidth() : IsRow ? Width : Height;

    /// <summary>How long it is when it sizes itself.</summary>
    public float GetDesiredWidth()
    {
        if (!AutoShrink || ItemCount > ItemsPerPage) return CellWidth * ItemsPerPage;
        return CellWidth * ItemCount + ContentPadding;
    }

    protected override Extent MeasureWidth() => AutoSize ? Extent.Fixed(IsRow ? GetDesiredWidth() : CellHeight) : Extent.None;

    protected override Extent MeasureHeight(float width) => AutoSize ? Extent.Fixed(IsRow ? CellHeight : GetDesiredWidth()) : Extent.None;

    /// <summary>Late, so that what others add in a frame is in its place when that is drawn.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        var (page, item) = (Page, Item);
        if (ChildrenDiffer()) Rebuild();
        if (ItemCount == 0) return;
        Measure();
        if (seconds > 0) Move(seconds);
        var place = (int)position % ItemsPerPage;
        pageBreak = (place + ItemsPerPage) % ItemsPerPage == ItemsPerPage - 1;
        PlaceItems();
        ScrollPosition = desiredPosition / paddedItemCount;
        if (Page != page) EventPageChanged?.Invoke();
        if (Item != item) EventItemChanged?.Invoke();
    }

    /// <summary>Up to two rounds onward, and never back by more than one.</summary>
    private static int Forwarded(int place, int round)
    {
        place = Math.Min(place, 2 * round);
        while (place < -round) place += round;
        return place;
    }

    private float Wrapped(float place) => (place % paddedItemCount + paddedItemCount) % paddedItemCount;

    private void SendTo(float share)
    {
        autoscroll = false;
        ScrollPosition = share;
    }

    private bool ChildrenDiffer()
    {
        var count = 0;
        foreach (var child in Content.Object.Children)
        {
            if (child.Destroyed || child.Find<Element>() is not { } item) continue;
            if (count == ItemCount || items[count] != item) return true;
            count++;
        }
        return count != ItemCount;
    }

    private void Rebuild()
    {
        items.Clear();
        foreach (var child in Content.Object.Children)
        {
            if (child.Destroyed || child.Find<Element>() is not { } item) continue;
            items.Add(item);
            if (!shown.Contains(item)) child.ActiveSelf = false;
        }
        Measure();
        Relayout();
        EventChildcountChanged?.Invoke(this);
        if (ItemCount == 0) return;
        PlaceItems();
        Snap();
    }

    /// <summary>How many items are seen, and how many places there are. It stays at the same item.</summary>
    private void Measure()
    {
        if (!AutoSize)
        {
            if (GetListWidth() == 0) LayoutNow();
            var length = GetListWidth();
            if (length != lastLength || forceUpdate) ItemsPerPage = Math.Max(1, (int)MathF.Ceiling(length / CellWidth));
            lastLength = length;
        }
        var before = paddedItemCount;
        pageCount = (ItemCount + ItemsPerPage - 1) / ItemsPerPage;
        paddedItemCount = Math.Max(SnapMode is SnapMode.Page ? pageCount * ItemsPerPage : ItemCount, ItemsPerPage);
        if (before != 0) ScrollPosition *= (float)before / paddedItemCount;
    }

    private void PlaceItems()
    {
        (shown, shownBefore) = (shownBefore, shown);
        shown.Clear();
        var (first, part) = ((int)position, position % 1);
        var opened = pageBreak && position >= 0 ? part : 0;
        for (var i = 0; i <= ItemsPerPage; i++)
        {
            if (i == ItemsPerPage && part == 0 && !forceUpdate) break;
            var index = Wraps ? (first + i + paddedItemCount) % paddedItemCount : first + i;
            if (index < 0 || index >= ItemCount) continue;
            var gaps = (first + i) / ItemsPerPage - first / ItemsPerPage - opened;
            var offset = ((CellWidth - GetListWidth()) * 0.5f + (i - part) * CellWidth + gaps * PagePadding) * Sign;
            items[index].Object.ActiveSelf = true;
            items[index].Position = IsRow ? new(offset, 0) : new(0, offset);
            shown.Add(items[index]);
        }
        foreach (var item in shownBefore)
            if (item.Exists() && item.Object.Parent == Content.Object && !shown.Contains(item)) item.Object.ActiveSelf = false;
        forceUpdate = false;
    }
}
