/*
 * Shows a fixed list of products that can be searched, sorted and paged, and a balance of coins
 * that purchases lower. The handlers change the page, the order or the coins and then call
 * Refresh, which works out from these what is shown and writes it into the slots and the balance.
 * ShopSlot reports a purchase under the name OnBought, and the refresh after it tells every shown
 * slot what can still be paid.
 */
using System.Globalization;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Shop;

/// <summary>The sample shop: the pattern for every large window.</summary>
public sealed class ShopView : Component
{
    private const int PageSize = 8;

    private static readonly Product[] Products =
    [
        new("lion", "+30", "coin", 1200),
        new("elephant", "+45", "coin", 3800),
        new("flamingo", "+60", "diamond", 30, Before: 45),
        new("fennec", "+80", "diamond", 120) { New = true },
        new("penguin", "+35", "coin", 26000),
        new("giraffe", "+55", "coin", 5400) { Locked = true },
        new("panda", "+90", "diamond", 150) { SoldOut = true },
        new("cub", "+30", "coin", 1200),
    ];

    /// <summary>
    /// Grows to the longest list shown so far; slots that are not needed are hidden and used again
    /// later.
    /// </summary>
    private readonly List<ShopSlot> slots = [];
    private bool dearestFirst;
    private int coins = 24350;

    public Window Frame = null!;
    public Balance Coins = null!, Diamonds = null!;
    public Countdown Next = null!;
    public TextField Search = null!;
    public Grid Shelf = null!;
    public PagerDots Pages = null!;
    public IconButton Back = null!, On = null!;
    public Template Slot = null!;

    protected override void OnStart()
    {
        (Diamonds.Amount, Next.Left, Pages.Count) = ("186", "3:12:08", 5);
        // Comes after the number of pages is set, because Refresh compares the page with it to
        // enable the button onwards.
        Refresh();
        Frame.Appear();
    }

    [Operation]
    public void Refresh()
    {
        var words = World.System<Wording>();
        // Searches the translated names, not the keys, and an empty search finds all. The query
        // runs only when it is spread into the array below.
        var found = Products.Where(product => words[product.Name].Contains(Search.Value, StringComparison.CurrentCultureIgnoreCase));
        if (dearestFirst) found = found.OrderByDescending(product => product.Price);
        // The pages are samples: even ones start at the first product found and odd ones at the
        // fourth, so without a search page 1 shows five of the eight.
        Product[] shown = [.. found.Skip(Pages.Page % 2 * 3).Take(PageSize)];
        while (slots.Count < shown.Length) slots.Add(Slot.Create(Shelf.Object).Find<ShopSlot>()!);
        for (var i = 0; i < slots.Count; i++)
        {
            // Slots beyond the result keep their old product, unseen, until a longer list fills
            // them again.
            slots[i].Object.ActiveSelf = i < shown.Length;
            if (i < shown.Length) slots[i].Show(shown[i], coins);
        }
        Coins.Amount = coins.ToString("N0", CultureInfo.InvariantCulture);
        (Back.Interactable, On.Interactable) = (Pages.Page > 0, Pages.Page + 1 < Pages.Count);
    }

    [Operation]
    public void OnBackClicked() => Turn(-1);

    [Operation]
    public void OnOnClicked() => Turn(1);

    [Operation]
    public void OnSortClicked()
    {
        dearestFirst = !dearestFirst;
        Refresh();
    }

    /// <summary>
    /// The difference leads to the page with the category's number: from page 3, category 1 turns
    /// by -2 to page 1.
    /// </summary>
    [Operation]
    public void OnCategoryChanged(int category) => Turn(category - Pages.Page);

    [Operation]
    public void OnKindChanged(int kind) => Turn(kind - Pages.Page);

    [Operation]
    public void OnSlotClicked(ProductCard card)
    {
        // Goes through all slots, so that the one chosen before is cleared in the same pass.
        foreach (var slot in slots) slot.Object.Find<ProductCard>()!.Chosen = slot.Object == card.Object;
    }

    [Operation]
    public void OnBought(int price)
    {
        // Whether the coins suffice is decided in ShopSlot before it calls this; nothing is
        // checked again here.
        coins -= price;
        Coins.Hop();
        Refresh();
    }

    [Operation]
    public void OnCoinsClicked()
    {
        coins += 10000;
        Coins.Hop();
        Refresh();
    }

    /// <summary>
    /// The window comes back as soon as it has vanished, so the sample can be closed again and
    /// again.
    /// </summary>
    [Operation]
    public void OnClosed() => Frame.Vanish(() => Frame.Appear());

    private void Turn(int pages)
    {
        // Stops at both ends: one step on from page 4 of 5 stays at 4. Clamp throws when Count is
        // 0, so the count has to be set before.
        Pages.Page = Math.Clamp(Pages.Page + pages, 0, Pages.Count - 1);
        Refresh();
    }
}
