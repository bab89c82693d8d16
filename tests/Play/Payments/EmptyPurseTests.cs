using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Payments;

/// <summary>
/// Clicks on each price in all windows and popups that "-uiTest" pictures. The player has no money at all, and what he is told must not
/// wait behind the very window in which he has clicked.
/// </summary>
[Trait(SideBySide.Long, "")]
public sealed class EmptyPurseTests : PlayTest
{
    /// <summary>In seconds. What comes by itself takes longer, and is no answer.</summary>
    private const double AtOnce = 0.9;

    /// <summary>Nothing can be bought from their samples. Some open with real offers from the windows.</summary>
    private static readonly HashSet<Type> OnlyToLookAt =
    [
        typeof(PaymentConfirmationNotification), typeof(PaymentSelectPriceNotification), typeof(PremiumAccountConfirmationNotification),
        typeof(ChooseContractNotification), typeof(ExtendEmployeeContractNotification), typeof(SpecialOffersNotification),
        typeof(ChooseFriendGiftNotification),
    ];

    private readonly List<string> unanswered = [];
    private int opened;

    private IMessageBus Bus => game.Service<IMessageBus>();
    private IBalanceProvider Purse => game.Service<IBalanceProvider>();

    [Fact]
    public void Who_clicks_on_what_he_cannot_pay_is_answered_at_once()
    {
        (game.HeadStart, game.Achievements) = (true, true);
        game.Start();
        Bus.Subscribe<WindowOpenedMessage>(_ => opened++);
        Bus.Subscribe<PopupOpenedMessage>(_ => opened++);
        var (windows, popups) = (new Windows(), new Popups());
        Await(windows, windows.Begin());
        Await(popups, popups.Begin());
        foreach (var currency in Enum.GetValues<Currency>()) Purse.UpdateBalance(new() { [currency] = -Purse.GetBalance(currency) });

        foreach (var step in windows.Steps.Concat(popups.Steps))
            if (step is { Ignored: false, Skip: false } && !OnlyToLookAt.Contains(step.Type))
                ClickPrices(step.Type, step.Action ?? (() => Bus.Publish(new Navigate(this, step.Type))), step.Seconds);
        ClickPrices(typeof(BoosterGameWindow), () => BoosterGameWindow.Show(this, new VOBooster { TemplateId = "booster_ingame" }));
        ClickPrices(typeof(ChooseFriendGiftNotification), () => game.Service<IFriendsManager>().Gifts.AddNewGiftSelection(
            new(MongoId.CreateNew(), 2, ["product_cake"]), PopupFlag.NotDefaultInputMode));
        Assert.Empty(unanswered);
        // The server knows nothing of the samples.
        game.Kill();
    }

    private void Await(ScreenshotRun run, IEnumerator routine)
    {
        var work = run.Start(routine);
        game.Until(() => work.Done, "the samples are there");
    }

    /// <summary>Opens it again for each kind of price that there is in it.</summary>
    private void ClickPrices(Type place, Action open, float seconds = 1)
    {
        for (HashSet<string> tried = []; ;)
        {
            ClearScreen();
            open();
            game.Run(seconds);
            Assert.IsType(place, TestGame.FrontPopup as object ?? game.Window);
            if (Prices().FirstOrDefault(price => tried.Add($"{price.Object}")) is not { } price) break;
            GoForMoney(place.Name, price);
        }
        if (game.Window is null) return;
        // Other popups may lie over it, and lead to the diamonds as well.
        Bus.Show(Purse.ShowInsufficientAlert(new VOPrice(1, Currency.Premium), 1, PaymentFailure.BalancePremium));
        game.Run(0.5);
        GoForMoney(place.Name, WayOn());
    }

    /// <summary>Goes on until there is nothing more to be clicked on, which is where the money is.</summary>
    private void GoForMoney(string way, Control? next)
    {
        for (; next is not null; next = WayOn())
        {
            way += $" > {next.Object.Name}";
            var before = opened;
            game.Click(next);
            if (!game.Player.WaitUntil(() => opened > before, AtOnce))
            {
                unanswered.Add(way);
                return;
            }
            game.Run(0.5);
        }
    }

    /// <summary>In the popup in front.</summary>
    private Control? WayOn() => TestGame.FrontPopup is not Component popup ? null : Prices().FirstOrDefault()
        ?? popup.Object.FindAllBelow<Button>().LastOrDefault(static button => button.Usable && button.Label != Loca.Get("alert_button_ok"));

    /// <summary>The buttons with one that he can't pay.</summary>
    private IEnumerable<Control> Prices() =>
        ((TestGame.FrontPopup as Component ?? game.Window)?.Object.FindAllBelow<PriceDisplayConfig>() ?? [])
        .Where(shown => shown is { Price: { } price, Type: PriceBuyType.Buy } && Purse.HasSufficientBalance(price) != PaymentFailure.None)
        .Select(static shown => shown.Object.FindAbove<Control>()).OfType<Control>().Where(static button => button.Usable);

    /// <summary>Some things make room for the next one.</summary>
    private void ClearScreen()
    {
        for (var times = 0; times < 3; times++)
        {
            Bus.Publish(new HideAllWindowsMessage(this));
            Bus.Publish(new CloseCurrentPopupMessage(this, clearQueue: true));
            game.Run(0.1);
        }
    }

    private sealed class Windows() : WindowScreenshots("")
    {
        public IEnumerator Begin() => InitializeAllWindows();
    }

    private sealed class Popups() : NotificationScreenshots("")
    {
        public IEnumerator Begin() => InitializeAllNotifications();
    }
}
