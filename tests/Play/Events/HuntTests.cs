/*
 * Plays seasonal hunts end to end: decorations drop event currency, which is spent in the hunt's
 * windows, and a challenge counts decorations built. Most tests begin with Join, which turns
 * events on, starts the server, moves the clock into a hunt and starts a player, leaving the
 * hunt's window open. From there they click through the windows, and jump in time with Pass or
 * PassUntil. Whether the game is quit before such a jump matters: some tests are about a player
 * who comes back, others about one whose game runs on.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Shop.Buying;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Progress.Tasks.Popups;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Warehouse;
using Halvorn.Tests.Play.Conditions;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.PushNotifications;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Events;

/// <summary>The player collects painted eggs, spends them, and sees the feast end.</summary>
public sealed class HuntTests : PlayTest
{
    /// <summary>
    /// The first two are event ids, which PassUntil takes to find the hunt's time. The third is a
    /// decoration's id; its shop item has the same id with "product_" in front.
    /// </summary>
    private const string Feast = "19_04_se_spring", Halloween = "19_10_se_halloween", Egg = "deco_event_spring_egg";

    [Fact]
    public void Decorations_drop_eggs_that_buy_rewards_until_the_feast_is_over()
    {
        // One tab-separated row adds a task that asks for four event decorations and grants 20 of
        // the event currency. It has to be there before Join starts the server and the game.
        game.AddRows("tasks", $"feast\tevent\teventmanager\t8\t{Feast}\t14400\tDecorationBuiltCondition sub_type=event target=4\t"
            + "\tGrantBalanceAction amount=20 currency=event\tA feast\tEin Fest\tDecorate!\tDekorier!\tPretty!\tHübsch!");
        Join(Feast, player => player.Coins(9000).Diamonds(50).Watered().WithoutEnclosures()
            .Place(Egg, 28, 28).Place(Egg, 31, 28).Place(Egg, 34, 28));
        game.ClosePopups();
        game.Click("Decorations");
        game.Until(() => game.ShopWindow is { IsOpen: true }, "it leads to where they are sold");
        Assert.NotNull(game.Card(Egg));
        game.PictureOfProducts("event-decorations");
        game.CloseWindow();
        // What has waited for the end of the windows
        game.Run(2);
        game.ClosePopups();
        ((ITaskCondition)ConditionHands.Read(Entry.Parse("DecorationBuiltCondition sub_type=event"))).OnClick();
        game.Until(() => game.ShopWindow is { IsOpen: true }, "so does a task that asks for them");
        Assert.NotNull(game.Card(Egg));
        game.CloseWindow();
        game.Run(4);
        game.Picture("event-pins");

        // One pin over all of them
        game.Player.Drag(PinOver(28), PinOver(34), 0.6);
        game.Run(2);
        // Three eggs with 4 each make 12. A drag that missed one pin would leave 8.
        Assert.Equal(12, game.Balance(Currency.Event));
        game.Picture("event-collected");

        // More of them for diamonds
        game.Click(CurrencyEventButton.Instance!.Object.Find<EventButton>()!);
        game.Click("Event shop");
        game.PictureOfProducts("event-currency-shop");
        game.Click("20");
        game.Answer("Yes");
        // The offer for 20 diamonds leaves 30 of the 50 and adds 300 to the 12 collected.
        Assert.Equal((312, 30), (game.Balance(Currency.Event), game.Balance(Currency.Premium)));
        game.CloseWindow();
        game.SeeWindow(nameof(DecoEventWindow));
        game.PictureOfProducts("event-rewards");
        // This reward is only looked at: its popup is closed again without buying, so the 90 are
        // not missing from the sum below.
        game.Click("90");
        // A flower waits in the warehouse, and parts don't.
        Assert.True(game.Popup<BuyItemNotification>().Hint.Object.Active);
        game.Popup<BuyItemNotification>().Close();
        game.Run(1);
        game.Click("120");
        // Two at 120 cost 240, which leaves 72 of the 312. The amount has to be set before "Buy"
        // is answered.
        game.Popup<BuyItemNotification>().AmountPager.CurrentAmount = 2;
        Assert.False(game.Popup<BuyItemNotification>().Hint.Object.Active);
        game.Answer("Buy");
        game.Until(() => game.Shows("2/10"), "the window counts what was bought");
        Assert.Equal(72, game.Balance(Currency.Event));
        Assert.Contains(game.Service<ITaskManager>().GetTasks(), task => task.TaskType == TaskType.Event);

        // After the end the rest can be spent, and then nothing is left.
        game.Quit();
        // Twelve days and an hour after the start the hunt is in its last phase: the end window
        // comes up in place of the usual one, and rewards can still be bought.
        game.PassUntil(Feast, hours: 12 * 24 + 1);
        game.Start();
        game.SeeWindow(nameof(DecoEventEndWindow));
        game.ClosePopups();
        game.PictureOfProducts("event-end");
        game.Click("60");
        game.Answer("Buy");
        // The 72 left over from before the end are still there, and the reward for 60 brings them
        // down to 12.
        Assert.Equal(12, game.Balance(Currency.Event));
        game.Click("Event shop");
        game.SeeWindow(nameof(EventShopWindow));
        // The shop window is left open on purpose. It has to close by itself when the last phase
        // runs out in front of the player.
        game.Pass(TimeSpan.FromDays(3));
        game.Run(5);
        Assert.Null(game.Window);
        // After a restart the state is loaded anew, so the event, its task and the pins on the
        // eggs must be gone there too.
        game.Restart();
        game.Run(5);
        Assert.Empty(game.CurrentEvents.CurrentEvents);
        Assert.DoesNotContain(game.Service<ITaskManager>().GetTasks(), task => task.TaskType == TaskType.Event);
        Assert.All(game.Things(Egg), egg => Assert.Null(TestGame.PinOf(egg)));
    }

    [Fact]
    public void Each_drop_is_told_to_a_player_who_is_elsewhere()
    {
        // Join is not used here, as it would also turn the story on. The order is the same:
        // server, clock, then player.
        game.Events = true;
        game.StartServer();
        game.PassUntil(Feast);
        game.Start(player => player.Level(12).Watered().WithoutEnclosures().Place(Egg, 28, 28).BehindTheStory());
        game.SeeWindow(nameof(DecoEventWindow));
        // The second round shows that collecting starts a new drop, which is announced again.
        // CollectDrop is called on the egg itself, without a click on its pin, and five hours away
        // are enough for the note.
        foreach (var _ in Enumerable.Range(0, 2))
        {
            game.Things(Egg)[0].GetModule<EventDecoModule>()!.CollectDrop();
            Assert.Contains(game.NotesWhileAway(TimeSpan.FromHours(5)), static note => note.StartsWith("Time to collect", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void Its_challenge_begins_with_it_and_goes_with_it_while_the_player_looks_on()
    {
        // He joins eight days into the hunt, and the challenge is offered to him at once: its
        // popup lies behind the hunt's window.
        Join(Halloween, hours: 8 * 24);
        game.CloseWindow();
        game.Popup<AcceptTaskNotification>().Close();
        game.Quit();
        game.PassUntil(Halloween, hours: 16 * 24);
        game.Start();
        game.SeeWindow(nameof(DecoEventEndWindow));
        game.CloseWindow();
        game.Click(game.Host.World.Find<ChallengeButton>()!.Object.Find<EventButton>()!);
        game.Popup<ChallengeNotification>();
        game.Picture("event-challenge");
        Assert.False(game.Shows("More time"));

        // From day 16 to day 17.5 the game keeps running with the challenge's popup open. The
        // button has to vanish without a restart, and the popup must still take an answer
        // afterwards.
        game.Pass(TimeSpan.FromDays(1.5));
        game.Run(5);
        Assert.Null(game.Host.World.Find<ChallengeButton>());
        game.Answer("I can do it");
    }

    [Fact]
    public void The_first_four_decorations_count_for_its_challenge()
    {
        Join(Feast, player => player.WithoutEnclosures().Stock(Egg, 4));
        game.ClosePopups();
        // Two are built before the restart and two after it, so the count of four is reached only
        // if the first two were kept.
        foreach (var x in (int[])[28, 30]) game.Build(Egg, x, 28);
        game.Restart();
        foreach (var x in (int[])[32, 34]) game.Build(Egg, x, 28);
        // Also if he leaves at once, and comes back when the hunt is over.
        game.Quit();
        game.PassUntil(Feast, hours: 16 * 24);
        game.Start();
        // The task counts as redeemed although he never clicked for its reward: he left right
        // after the fourth egg and returned on day 16.
        Assert.True(game.Service<ITaskManager>().IsTaskRedeemed("event_task_spring"));
    }

    [Fact]
    public void From_the_hospital_which_sells_no_decorations_the_window_leads_to_where_they_are_sold()
    {
        Join(Feast, static player => player.Level(21).Park("park_zaz_rehab"));
        game.CloseWindow();
        game.ClosePopups();
        game.Go("park_zaz_rehab");
        game.Click(CurrencyEventButton.Instance!.Object.Find<EventButton>()!);
        game.SeeWindow(nameof(DecoEventWindow));
        game.Click("Decorations");
        game.Run(1);
        game.Picture("event-from-hospital");
        // The hospital has no shop for these, so the button first asks whether to travel. The shop
        // can be looked for only after Arrive.
        game.Answer("Go there");
        game.Arrive();
        game.Until(() => game.ShopWindow is { IsOpen: true }, "the shop there");
        Assert.NotNull(game.Card(Egg));
    }

    /// <summary>Until then, his game has it for done.</summary>
    [Fact]
    public void Who_comes_back_only_a_year_later_has_its_challenge_again_and_what_he_builds_counts()
    {
        Join(Feast, player => player.WithoutEnclosures().Stock(Egg, 4));
        game.Quit();
        // 330 days leave the first hunt behind but stay short of a year, so PassUntil then goes to
        // the start of the next one with the same id.
        game.Pass(TimeSpan.FromDays(330));
        game.PassUntil(Feast);
        game.Start();
        game.SeeWindow(nameof(DecoEventWindow));
        game.ClosePopups();
        // The four eggs from the first year's stock are built only now, and all four have to count
        // for the new challenge.
        foreach (var x in (int[])[28, 30, 32, 34]) game.Build(Egg, x, 28);
        game.Run(1);
        Assert.True(game.Service<ITaskManager>().IsTaskRedeemed("event_task_spring"));
    }

    [Fact]
    public void Who_comes_back_during_the_next_hunt_keeps_its_challenge()
    {
        Join(Halloween);
        game.Quit();
        game.PassUntil("19_12_se_winter");
        game.Start();
        // The second start is the point: the winter challenge must not only appear when he comes
        // back but still be there after another load.
        game.Restart();
        Assert.Contains(game.Service<ITaskManager>().GetTasks(), static task => $"{task.TaskTemplateId}" == "event_task_winter");
    }

    /// <summary>He leaves before the next news of the minute.</summary>
    [Fact]
    public void Whose_machine_sleeps_into_the_next_hunt_finds_its_challenge_also_at_the_next_start()
    {
        Join(Halloween);
        // Unlike in the test above, the game is not quit first, so the clock jumps from one hunt
        // into the other under a running game.
        game.PassUntil("19_12_se_winter");
        game.Run(5);
        game.Restart();
        Assert.Contains(game.Service<ITaskManager>().GetTasks(), static task => $"{task.TaskTemplateId}" == "event_task_winter");
    }

    /// <summary>After the end its decorations are no longer sold, but the challenge stays as long as its eggs can be spent.</summary>
    [Fact]
    public void A_click_on_its_challenge_leads_to_the_hunt_when_its_decorations_are_sold_no_more()
    {
        Join(Feast);
        game.Quit();
        game.PassUntil(Feast, hours: 12 * 24 + 1);
        game.Start();
        game.SeeWindow(nameof(DecoEventEndWindow));
        game.CloseWindow();
        game.ClosePopups();
        // The task is still listed an hour after the sale of decorations ended. Its click has to
        // open the end window, since the shop no longer has what it asks for.
        game.Click("Place new event decorations");
        game.SeeWindow(nameof(DecoEventEndWindow));
    }

    /// <summary>He has bought as many as anybody may in all his years.</summary>
    [Fact]
    public void Who_has_done_its_challenge_before_has_it_again_and_may_buy_what_it_asks_for()
    {
        // The stock entry holds none of the eggs but six past purchases. The coins are exactly
        // enough for four more, at 300 each.
        Join(Feast, player => player.WithoutEnclosures().Coins(1200)
            .With(him => him.Get<Stock>().Add($"product_{Egg}", 0, him.Now).BuyCount = 6));
        game.ClosePopups();
        game.TakeOut(Egg, 28, 28, buy: true);
        // After each confirmation the next egg is in the hand at once, so four clicks build four
        // without going back to the shop.
        for (var built = 0; built < 4; built++) game.Click("ConfirmButton");
        game.Until(() => game.Service<ITaskManager>().IsTaskRedeemed("event_task_spring"), "it is done");
        Assert.Equal(0, game.Coins);
    }

    /// <summary>He has come far enough for a hunt, and is told that it is on.</summary>
    private void Join(string hunt, Action<PreparedPlayer>? prepare = null, double hours = 1)
    {
        (game.Events, game.Story) = (true, true);
        game.StartServer();
        game.PassUntil(hunt, hours);
        game.Start(player =>
        {
            // The defaults come first, so that a test can override them: the one in the hospital
            // raises level 12 to 21.
            player.Level(12).BehindTheStory();
            prepare?.Invoke(player);
        });
        // The window stays open when Join returns. Callers that need the park have to close it,
        // and often the popups behind it.
        game.SeeWindow(nameof(DecoEventWindow));
    }

    /// <summary>
    /// Gives the middle of the pin over the egg at column x in row 28, in pixels. The egg must be
    /// ready to collect, since without a pin there is nothing to measure.
    /// </summary>
    private Vector2 PinOver(int x)
    {
        var pin = TestGame.PinOf(game.Thing(Egg, x, 28))!.Object.Find<Element>()!;
        return pin.ToPixels(new(pin.Width / 2, pin.Height / 2));
    }
}
