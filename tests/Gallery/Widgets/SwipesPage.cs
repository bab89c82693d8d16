/*
 * Fills a gallery page with swipe lists, a drag and drop example and a button that grows and
 * shrinks. List makes an empty list, Show puts it on the page, and Deal then fills it with picture
 * cards. That order matters, because Deal creates the cards below the list's own scene object. The
 * draggable cards are tied to the canvas of a panel, whose Basket component answers when they
 * hover, leave or are dropped.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Marvet.Core.Ui;
using Marvet.Services.ContextMenus.Ui;
using Marvet.Services.Utility;
using SkiaSharp;

namespace Halvorn.Gallery.Widgets;

/// <summary>Lists that are swiped, items that are dragged out of them, and what grows and shrinks.</summary>
public sealed class SwipesPage : WidgetPage
{
    private static readonly string[] Animals = ["fennec", "panda", "penguin", "lion-face", "fennec-face"];

    protected override void Fill()
    {
        var endless = List(5);
        endless.Endless = true;
        Show("Endless", endless);
        // Nine cards at five a page, so the list has more than it can show at once.
        Deal(endless, 9);

        var (back, on) = (new IconButton { Icon = "arrow-left" }, new IconButton { Icon = "arrow-right" });
        var (dots, paged) = (new PagerDots(), List(4));
        // Replaces the SnapMode.Item that List has set. Ten cards at four a page make two full
        // pages and one with two cards.
        paged.SnapMode = SnapMode.Page;
        Show("By pages", back, paged, on, dots);
        Deal(paged, 10);
        // The controller links the list to buttons and dots that stand in the same row, so it is
        // added after Show has placed them.
        paged.Object.Add(new SwipeListController
        {
            SwipeList = paged, BtnPageLeft = back, BtnPageRight = on, PageMarkers = dots, DotDistance = 24, RemoveInactiveButtons = false,
        });

        var (loose, basket) = (List(4), new Panel { Size = new(160, 120) });
        Show("Draggable", loose, basket);
        basket.Object.Create("Words").Add(new Text { Content = "Drop it here", At = Spot.Centre });
        basket.Object.Add<Basket>();
        // Deal returns the cards so that each can be made draggable. The basket has to be on the
        // page by now, since its Canvas is read here.
        foreach (var card in Deal(loose, 8))
            card.Object.Add(new ScrollableDragDropItem { DragDropRoot = basket.Canvas!, DragDropThreshold = 24, AutoDragTimer = 0.5f });

        var grows = new Button { Label = "Grow" };
        grows.SetColor(new SKColor(0xFF2FA8A0));
        // The second fade is the callback of the first, so the button swells to 1.4 in 0.4 seconds
        // and then returns to 1 in the same time.
        grows.Clicked += () => grows.FadeScaling(1.4f, 0.4f, () => grows.FadeScaling(1, 0.4f));
        Show("Fades", grows);
    }

    private static EndlessSwipeList List(int page) =>
        new() { Cellsize = new(136, 128), ItemsPerPage = page, AutoSize = true, SnapMode = SnapMode.Item };

    /// <summary>
    /// UpdateUiList calls the first function to make a card and the second to dress it, and puts
    /// the cards into the list that is returned.
    /// </summary>
    private static List<RarityFrame> Deal(EndlessSwipeList list, int count)
    {
        List<RarityFrame> cards = [];
        UiExtensions.UpdateUiList(
            static above => above.Create("Card").Add(new RarityFrame { Size = new(112, 112) }),
            list.Object, Enumerable.Range(0, count), cards, static (card, number, _) =>
            {
                // The remainders let pictures and rarities repeat at different lengths: card 7
                // gets picture 2, the penguin, and rarity 3.
                card.Picture = Sample.Picture(Animals[number % Animals.Length]);
                card.Rarity = (Rarity)(number % 4);
            });
        return cards;
    }

    /// <summary>Swells while something hangs over it, and takes it.</summary>
    private sealed class Basket : Component, Marvet.Core.Ui.IDropTarget
    {
        public void OnPointerEnter(DragDropItem item, Gesture gesture) => this.FadeScaling(1.1f, 0.1f);
        public void OnPointerExit(DragDropItem item, Gesture gesture) => this.FadeScaling(1, 0.1f);
        /// <summary>
        /// Destroys the scene object of the item, so a dropped card is gone for good and does not
        /// return to its list.
        /// </summary>
        public void OnDropped(DragDropItem item, Gesture gesture) => item.Object.Destroy();
    }
}
