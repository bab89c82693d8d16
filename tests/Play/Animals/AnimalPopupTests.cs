/*
 * Plays through the popups in which the player decides about grown babies, healed patients and
 * animals to be sold. A test prepares the stored state of a player, lets time pass or enters the
 * hospital, and then answers by clicking captions as a player would. Expected coins and experience
 * are mostly read from the popup before the click, so the tests hold the game to what it has
 * promised rather than to fixed prices. Many of them restart the game before the last checks, so
 * that these see what was stored. Grown babies wait in the static AnimalQueue until their popup
 * can open.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using StoredAnimal = Halvorn.Fennic.Server.Features.Animals.Animal;
using StoredInfo = Halvorn.Fennic.Server.Features.Animals.AnimalUserProductInfo;

namespace Halvorn.Tests.Play.Animals;

public sealed class AnimalPopupTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Goat = "animal_goat", Meerkat = "animal_meerkat";

    [Fact]
    public void Babies_are_kept_small_or_grow_up_one_by_one_and_nobody_is_lost_by_a_no_or_an_empty_purse()
    {
        // The last number of Baby is the time in seconds until it is grown, so the minute that
        // passes below brings all four of age together.
        game.Start(player => player.Level(10).Diamonds(3).Features("extendbabytime")
            .Baby(Rabbit, 29, 42, 60).Baby(Rabbit, 31, 42, 60).Baby(Goat, 31, 44, 60).Baby(Meerkat, 29, 44, 60));
        game.Pass(TimeSpan.FromMinutes(1));
        var popup = game.Popup<AnimalGrownNotification>();
        game.Run(1);
        game.Picture("animals-grown");
        // Three of the four babies are displayed, one of each species, while the tooltip counts
        // all four and gives the rabbits as "x 2".
        Assert.Equal([Goat, Meerkat, Rabbit], popup.DisplayedAnimals.Select(baby => baby.TemplateName).Order());
        Assert.Equal("-Meerkat x 1\n-Pygmy goat x 1\n-Rabbit x 2", popup.ToolTipTrigger.Text);

        // Three rounds: the first two close whatever follows the click, and all 4 babies must
        // still be waiting. Only the third says yes, which takes one baby out and leaves 3.
        foreach (var (choice, answer, waiting) in new[] { ("Keep all small", null, 4), ("Keep small", null, 4), ("Keep small", "Yes", 3) })
        {
            game.Click(choice);
            // Waits until something other than the grown popup is in front. Without this the close
            // below could hit the popup that was clicked instead of the one that follows it.
            game.Until(() => PopupManager.Instance!.GetActiveNotification() is not (null or AnimalGrownNotification), "what follows");
            game.Run(0.5);
            if (answer is null) PopupManager.Instance!.GetActiveNotification()!.Close();
            else game.Answer(answer);
            popup = game.Popup<AnimalGrownNotification>();
            Assert.Equal($"{waiting} babies are ready", popup.QueuedText.Content);
        }

        game.Click("Grow up");
        game.Run(1);
        game.Picture("animals-grown-one");
        // Three were waiting after the rounds above and one has just grown up, which leaves two
        // for "All grow up".
        game.Until(() => popup.DisplayedAnimals.Count() == 2, "the other two");
        game.Click("All grow up");
        game.Run(3);
        Assert.False(popup.IsOpen);
        game.Restart();
        var babies = new[] { Rabbit, Goat, Meerkat }.SelectMany(game.Things).Count(animal => animal.Renderer.State == "baby");
        // One baby was kept small and is the only one left in that state. It cost 2 of the 3
        // diamonds, so 1 remains, which also shows that the closed rounds took nothing.
        Assert.Equal((1, 1), (babies, game.Balance(Currency.Premium)));
    }

    [Fact]
    public void Who_lacks_the_diamonds_to_keep_babies_small_gets_to_the_shop_and_is_asked_again_afterwards()
    {
        game.Start(player => player.Level(11).Diamonds(0).Features("extendbabytime").Baby(Rabbit, 29, 42, 60).Baby(Rabbit, 31, 42, 60));
        game.Pass(TimeSpan.FromMinutes(1));
        game.Popup<AnimalGrownNotification>();
        game.Click("Keep small");
        game.Answer("Get diamonds");
        game.Until(() => game.Host.World.Find<PremiumShopWindow>() is { IsOpen: true }, "he sees the diamonds");
        game.Run(3);
        // The question must not come back on top of the shop. It returns only after Escape has
        // closed the window, and then with both babies.
        Assert.Null(TestGame.FrontPopup);
        game.Player.Press(Key.Escape);
        Assert.Equal(2, game.Popup<AnimalGrownNotification>().DisplayedAnimals.Count());
    }

    [Fact]
    public void Babies_that_wait_for_a_free_moment_do_not_follow_the_player_to_another_park()
    {
        game.Start(player => player.Level(14).Park("park_zaz_second").Baby(Rabbit, 29, 42, 60));
        // The open warehouse holds the popup back, so the rabbit comes of age but stays in the
        // queue.
        game.OpenWarehouse();
        game.Pass(TimeSpan.FromMinutes(1));
        // Waits for the queue and not for the popup, which can't open yet. Leaving earlier would
        // prove nothing, as there would be no popup to follow the player.
        game.Until(() => AnimalQueue<AnimalGrownNotification>.Current.HasPopup, "it has come of age");
        var popups = 0;
        // Counts popups from here on, so one that opened only briefly in the other park would be
        // noticed too. Back in the main park the popup has to appear after all.
        using var token = game.Service<IMessageBus>().Subscribe<PopupOpenedMessage>(_ => popups++);
        game.Go("park_zaz_second");
        game.Run(5);
        Assert.Equal(0, popups);
        game.Go("park_main");
        game.Popup<AnimalGrownNotification>();
    }

    [Fact]
    public void Healed_patients_are_taken_in_or_set_free_for_the_experience_that_was_promised()
    {
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place(Goat, 38, 34, Healed(1))
            .Place(Rabbit, 42, 34, Healed(3)).Place(Meerkat, 40, 34, Healed(1)));
        game.Go(PreparedAnimals.Hospital);
        var popup = game.Popup<AnimalHealedNotification>();
        game.Run(1);
        game.Picture("animals-healed");
        game.Click("Set all free");
        game.Answer("No");

        // The No has to leave all three patients undecided, including those that the popup would
        // have set free.
        Assert.Equal(3, game.Popup<AnimalHealedNotification>().DisplayedAnimals.Count());
        // Remembers which species is taken in, because the order of display isn't fixed by the
        // test. It is the only one that may be held at the end.
        var kept = popup.DisplayedAnimals.First().TemplateName;
        game.Click("Take in");
        game.Answer("Yes");
        game.Answer("OK");

        popup = game.Popup<AnimalHealedNotification>();
        // The batch is sent before the experience is read, so that the difference measured
        // afterwards belongs to the one animal set free.
        game.SendBatch();
        var (xp, promised) = (game.Xp, int.Parse(popup.FreeAnimalBonusValue.Content));
        Assert.Equal("2x", popup.FreeAnimalBoostValue.Content);
        game.Click("Set free");
        game.Answer("Yes");
        game.Answer("OK");
        game.Agree();
        Assert.Equal(xp + promised, game.Xp);

        game.Popup<AnimalHealedNotification>();
        game.Run(1);
        game.Picture("animals-healed-last");
        game.Click("Set free");
        game.Answer("Yes");
        game.Answer("OK");
        game.Restart();
        Assert.Equal([kept], new[] { Rabbit, Goat, Meerkat }.Where(species => game.Held(species) > 0));
        var counters = game.Service<IStatistics>();
        // One patient was taken in and two were set free, one after the other, hence 1 and 2.
        Assert.Equal((1, 2), (counters.GetStatValue("rehab_animal_transport"), counters.GetStatValue("rehab_animal_freed")));
    }

    /// <summary>
    /// The numbers are factors for the last check: taking in gives 2 * 1 goats and no experience,
    /// setting free gives no goats and 2 * each experience.
    /// </summary>
    [Theory]
    [InlineData("Take all in", 1, 0)]
    [InlineData("Set all free", 0, 2)]
    public void One_yes_counts_for_all_healed_patients(string choice, int heldOfEach, int farewells)
    {
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place(Goat, 38, 34, Healed(1)).Place(Goat, 42, 34, Healed(1)));
        game.Go(PreparedAnimals.Hospital);
        // The popup shows the bonus of one animal. Both goats have level 1, so the same number
        // serves for each of them.
        var each = int.Parse(game.Popup<AnimalHealedNotification>().FreeAnimalBonusValue.Content);
        game.SendBatch();
        var xp = game.Xp;
        game.Click(choice);
        game.Answer("Yes");
        // "Yes" is given once for both goats. The loop then confirms however many notices follow,
        // so their number doesn't matter to the test.
        game.Run(1);
        while (PopupManager.Instance!.GetActiveNotification() is StandardNotification) game.Answer("OK");
        game.Run(5);
        Assert.Null(PopupManager.Instance.GetActiveNotification());
        game.Restart();
        Assert.Equal((2 * heldOfEach, xp + farewells * each), (game.Held(Goat), game.Xp));
    }

    [Fact]
    public void Before_a_patient_is_taken_in_whose_home_is_in_another_park_the_player_reads_which_one()
    {
        // The goat has its home in this player's main park, the others elsewhere. Koi is there
        // twice but must be named once, and dolphin and otter share a park and so a line.
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place(Goat, 38, 34, Healed(1))
            .Place("animal_koi", 40, 34, Healed(1)).Place("animal_koi", 42, 34, Healed(1))
            .Place("animal_dolphin", 44, 34, Healed(1)).Place("animal_otter", 46, 34, Healed(1)));
        game.Go(PreparedAnimals.Hospital);
        // With a line for each of many species, nobody could reach the answer.
        Assert.Equal([Line("Aquarium", "Koi"), Line("Coral Bay", "Dolphin, Otter")], ToldBefore("Take all in").Order());

        // Which patient comes first isn't fixed, so the expected line is chosen by its species.
        // For the goat no line is expected at all.
        var first = game.Popup<AnimalHealedNotification>().DisplayedAnimals.First().TemplateName;
        Assert.Equal(
            first switch
            {
                Goat => [],
                "animal_koi" => [Line("Aquarium", "Koi")],
                _ => [Line("Coral Bay", first == "animal_otter" ? "Otter" : "Dolphin")],
            },
            ToldBefore("Take in"));
        // An animal that is set free needs no home, so the question has nothing to add.
        Assert.Empty(ToldBefore("Set all free"));

        static string Line(string park, string animals) => $"In your warehouse until the move to another park ({park}): {animals}.";

        // Opens the question, reads it and answers No, so that nobody is moved and the next call
        // finds the same patients.
        string[] ToldBefore(string choice)
        {
            game.Popup<AnimalHealedNotification>();
            game.Click(choice);
            var question = game.Popup<StandardNotification>().Content!.Content;
            game.Picture($"animals-elsewhere-{choice}");
            game.Answer("No");
            // Drops the first line, which is the question itself. If nothing follows it, the
            // result is an empty array.
            return question.Split('\n')[1..];
        }
    }

    [Fact]
    public void All_babies_are_kept_small_for_one_price_and_the_popup_stays_away()
    {
        game.Start(player => player.Level(10).Diamonds(50).Features("extendbabytime").Baby(Rabbit, 29, 42, 60).Baby(Rabbit, 31, 42, 60));
        game.Pass(TimeSpan.FromMinutes(1));
        // The price for both is read before the click and must be taken exactly once, as the
        // balance at the end shows.
        var price = game.Popup<AnimalGrownNotification>().AllExtendPrice.Price!.Amount;
        game.Click("Keep all small");
        game.Answer("Yes");
        // Waits long enough for a popup that wrongly came back to be seen.
        game.Run(8);
        Assert.Null(PopupManager.Instance!.GetActiveNotification());
        game.Restart();
        Assert.Equal(["baby", "baby"], game.Things(Rabbit).Select(rabbit => rabbit.Renderer.State));
        Assert.Equal(50 - price, game.Balance(Currency.Premium));
    }

    [Fact]
    public void From_its_menu_an_animal_is_sold_with_its_level_or_set_free_and_after_a_no_it_is_in_the_warehouse()
    {
        game.Start(player => player.Level(10).Coins(0).Features("sellitems", "contextmenusdeletebutton")
            .Place<StoredAnimal>(Rabbit, 29, 42, rabbit => rabbit.Level = 3).Place(Goat, 31, 44).Place(Meerkat, 31, 42));
        // Expected totals grow along with the loop: the rabbit adds its price, the goat its
        // experience, and the meerkat nothing, because its sale is declined.
        var (coins, xp) = (0L, game.Xp);
        foreach (var (species, choice, answer) in new[] { (Rabbit, "Sell", "Yes"), (Goat, "Set free", "Yes"), (Meerkat, "Sell", "No") })
        {
            var animal = game.Thing(species);
            // Animals walk about, so the camera is moved to the cell where this one is now before
            // it is clicked.
            game.LookAt(animal.Spatial.Cell.X, animal.Spatial.Cell.Y);
            game.Click(animal);
            game.Click(Icons.FREE_ANIMAL);
            var popup = game.Popup<SellAnimalFromContextMenuNotification>();
            if (species == Rabbit) game.Picture("animals-parting");
            if (species == Rabbit) coins += popup.TotalSellPrice.Price!.Amount;
            if (species == Goat) xp += int.Parse(popup.FreeXpText.Content);
            game.Click(choice);
            game.Answer(answer);
            game.Run(1);
        }

        game.Restart();
        // Rabbit and goat are gone, while the meerkat is held in the warehouse although the player
        // said No to its sale.
        Assert.Equal([0, 0, 1], new[] { Rabbit, Goat, Meerkat }.Select(species => game.Held(species)));
        Assert.Equal((coins, xp), (game.Balance(Currency.Default), game.Xp));
    }

    [Fact]
    public void Of_five_stored_animals_two_are_sold_and_one_is_set_free()
    {
        game.Start(player => player.Level(10).Coins(0).Features("sellitems").Stored(Rabbit, new StoredInfo { Level = 3 }, 5));
        game.OpenWarehouse();
        game.Click("Rabbit");
        var popup = game.Popup<SellAnimalNotification>();
        // As long as no amount is chosen there is nothing to sell, and the button has to be off.
        Assert.False(popup.SellButton.Interactable);
        (popup.AmountPagerSell.CurrentAmount, popup.AmountPagerFree.CurrentAmount) = (2, 1);
        // Both pagers draw on the same five animals, so each may go up to what the other leaves: 5
        // - 1 = 4 to sell and 5 - 2 = 3 to set free.
        Assert.Equal((4, 3), (popup.AmountPagerSell.MaxAmount, popup.AmountPagerFree.MaxAmount));
        game.Run(1);
        game.Picture("animals-selling");
        var (coins, xp) = (popup.TotalSellPrice.Price!.Amount, game.Xp + int.Parse(popup.FreeXpText.Content));

        game.Click(popup.SellButton);
        // Selling and setting free are confirmed one by one, hence two answers. Of the five
        // animals 5 - 2 - 1 = 2 stay.
        game.Answer("Yes");
        game.Answer("Yes");
        game.Restart();
        Assert.Equal((2, coins, xp), (game.Held(Rabbit), game.Balance(Currency.Default), game.Xp));
    }

    /// <summary>
    /// Returns a function that Place applies to the stored animal, so the patient is already healed
    /// when the game starts and needs no treatment in the test.
    /// </summary>
    private static Action<StoredAnimal> Healed(int level) =>
        patient => (patient.IsRehab, patient.IsHealed, patient.Level) = (true, true, level);
}
