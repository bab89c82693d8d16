/*
 * Supplies three picture steps for the card packs: a plain window, a game played through and a
 * notification with sample items. Play grants the price and a key first, buys and opens a pack,
 * then drives BoosterGameWindow through its own click methods. Between the clicks it waits until
 * the window has reached the state that the next one needs, as clicks made too early are ignored
 * there.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Boosters.Commands;
using Halvorn.Fennic.Features.Boosters.Shop;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Buys a card pack and plays with it, and shows the other windows of the card packs for their pictures.</summary>
internal sealed class BoosterScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(BoosterWindow)),
        new(typeof(BoosterGameWindow), () => Run.Start(Play()), Delay: 17, Skip: true),
        Popup<BoostedItemsNotification>(
            static () => new BoostedItemsNotificationData(Boosted)
            {
                Title = Loca.Get("popup_boosted_items_title"), Content = Loca.Get("popup_boosted_items_text"),
            }, "alert_button_ok"),
    ];

    private static IBoosterManager Boosters => ServiceLocator.GetService<IBoosterManager>();

    /// <summary>What some pack has more of just now. There are days without.</summary>
    private static IReadOnlyList<IBoostedItem> Boosted =>
        Boosters.AvailableTemplates.Select(static pack => pack.Boosted).FirstOrDefault(static items => items.Count > 0)
        ?? [new VOBoostedItem("product_animal_fennec_part"), new VOBoostedItem("product_animal_crane_part")];

    /// <summary>The chest, its cards, and some of them turned over.</summary>
    private IEnumerator Play()
    {
        const string picture = nameof(BoosterGameWindow);
        var pack = Boosters.GetTemplate("booster_premium");
        var price = pack.GetPrice(ServiceLocator.GetService<IUserLevelProvider>().Level!.Level, noProductPrice: false);
        // Grants just what the pack costs, so the purchase below doesn't hang on the player's
        // balance. A price that is no IPrice is passed on without a grant.
        if (price is IPrice coins) Do(new GrantBalanceAction { Currency = coins.Currency, Amount = (int)coins.Amount });
        // The last card takes a key, once its lock has been seen.
        Do(new AddProductAction { ProductId = $"{Boosters.GetKeyProduct().Id}", Amount = 1 });
        ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new BuyBoosterRequest(Boosters, pack, price, 1));
        Boosters.OnOpenBooster(pack);
        yield return Await(static () => Window is not null, "the pack lies on the table");
        var game = Window!;

        yield return Run.Shoot($"{picture}_Closed", 3);
        game.ChestViewModel.OnClick();
        // ItemOverview turns active when the window enters its Overview state. Before that,
        // OnItemClicked drops the clicks.
        yield return Await(() => game.ItemOverview.ActiveSelf, "the cards are dealt");
        yield return Run.Shoot($"{picture}_Open");
        // The window shuffles its cards, so these four can differ from run to run. The list is
        // kept for the check that they are open.
        var chosen = game.Cards.Take(4).ToList();
        foreach (var card in chosen[..3]) game.OnItemClicked(card);
        // Longer than the 1.5 seconds of LockNoticeTime in the window. The fourth click would be
        // dropped before that, and the wait for four open cards would not be met.
        yield return Wait.Seconds(2);
        game.OnItemClicked(chosen[3]);
        yield return Await(() => chosen.All(static card => card.Item!.Opened), "four cards are turned over");
        yield return Run.Shoot($"{picture}_Revealed");
        game.RedeemItems();
        yield return Await(static () => Window is null, "the game with the cards is over");
    }

    private static BoosterGameWindow? Window => World.Current.Find<BoosterGameWindow>();
}
