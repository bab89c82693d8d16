/*
 * Plays breeding from the nursery: choosing a pair, feeding, waiting, births, failures, bonuses
 * and refusals. Players are prepared with animals, a nursery and mostly a shelter, and the pity
 * given to a pair shifts its chance. A test usually opens the nursery, picks an enclosure and a
 * pair, waits until the slot holds a breeding, and lets time pass. Slot and Manager show what the
 * client believes, while a restart shows what has been kept. Requests are answered with a delay,
 * so the tests wait for a state before they go on.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.PremiumShop;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Breeding.Births;
using Halvorn.Fennic.Features.Breeding.Obstacles;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Breeding.Places;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.PremiumAccount;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using Halvorn.Tests.Play.Warehouse;
using static Halvorn.Tests.Play.Breeding.PreparedPairs;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Breeding;

public sealed class BreedingTests : PlayTest
{
    /// <summary>Rabbits take eight minutes, then rest for sixteen.</summary>
    private static readonly TimeSpan Wait = TimeSpan.FromMinutes(8);

    /// <summary>
    /// Looked up at each use, as many tests restart the game. A reference kept from before would
    /// belong to the earlier run.
    /// </summary>
    private IBreedingManager Manager => game.Service<IBreedingManager>();
    /// <summary>
    /// The first place of the nursery. Tests that buy a second one go through BreedingSlots
    /// instead.
    /// </summary>
    private VOBreedingSlot Slot => Manager.BreedingSlots[0];

    [Fact]
    public void A_pair_is_brought_together_is_fed_and_has_a_baby_that_lives_with_it()
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(9).Coins(1000).Diamonds(50).Family(pity: 10));
        OpenNursery();
        game.PictureOfProducts("breeding-slots");
        game.Click("Choose a pair");
        game.PictureOfProducts("breeding-enclosures");
        game.Click("Rabbit");
        game.Until(() => game.Shows("Choose a male and a female"), "the player is asked for a pair");
        game.Drag(Gender.Male, Gender.Female);
        game.Drag(Gender.Male, Gender.Male);
        game.Choose(Gender.Female);
        game.PictureOfProducts("breeding-pair");
        // Rabbits have 60, the park adds 20 percent of that, which is 12, and the pity prepared
        // above adds 10.
        Assert.True(game.Shows("Chance: 82%"));
        game.Click("Price");
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
        game.PictureOfProducts("breeding-running");

        game.Click("Fodder: +60%");
        // 82 and 60 would be 142, so the chance is cut off at 100. That also makes the birth
        // certain, and the rest of the test does not hang on luck.
        Assert.True(game.Shows("The chance of a baby rises from 82% to 100%."));
        game.Answer("Yes");
        // The feeding must have been stored, for the slot is read again from the new run.
        game.Restart();
        game.Run(4);
        Assert.True(Slot.CurrentBreeding!.DefaultFodderUsed);
        game.Pass(Wait);
        game.Run(4);
        game.ClickPin(game.Thing(Nursery));
        game.Popup<AnimalBornNotification>();
        game.Until(() => game.Host.World.FindAll<UIGameEntityView>().Any(view => view.SceneObjectLoaded), "the baby is seen");
        game.Run(2);
        game.Picture("breeding-born");
        game.Click("ShareButton");
        game.Until(() => game.Shows("Kept"), "its photo is among the player's pictures");
        game.Answer("OK");
        game.Answer("Hello, little one!");
        game.Picture("breeding-family");

        var family = game.Things("animal_rabbit").Select(rabbit => rabbit.GetModule<AnimalDataProvider>()!.Data).ToList();
        // False sorts before true, so this asks for exactly one animal that has still to grow up,
        // wherever it stands in the list.
        Assert.Equal([false, false, true], family.Select(rabbit => rabbit.AdultTime is not null).Order());
        // The parents rest after the birth, and the baby does not.
        Assert.Equal(2, family.Count(rabbit => rabbit.IsResting));
        Assert.True(Slot.IsCleaned);
        game.Restart();
        Assert.Equal(3, game.Things("animal_rabbit").Count);
    }

    [Fact]
    public void Two_pairs_are_visited_at_once_the_next_day_and_babies_that_cannot_move_in_wait_in_the_warehouse()
    {
        game.Start(player => player.Level(40).Coins(80000).Diamonds(20).Family().Needing(food: 20)
            .Place("enclosure_mountain_small", 40, 28).Pair("animal_panda", 40, 28, pity: 0)
            .Place<EnclosureObject>("object_lair_mountain", 44, 32, lair => lair.UpgradeStage = 3));
        OpenNursery();
        game.Click("Another place for a pair");
        game.Answer("Yes");
        foreach (var species in (string[])["Rabbit", "Giant panda"])
        {
            game.Click("Choose a pair");
            game.Click(species);
            game.ChoosePair();
            // Waits for the answer to each request before the next pair is chosen, in whichever
            // place it was put.
            game.Until(() => Manager.BreedingSlots.All(static slot => slot.Requested is null), "they have begun");
        }
        // The second treat costs twice as much as the first.
        foreach (var left in (int[])[16, 8])
        {
            game.Click("Treat: +60%");
            game.Answer("Yes");
            // The first treat takes 4 of the 20 diamonds and leaves 16, the second takes 8 and
            // leaves 8.
            Assert.Equal(left, game.Diamonds);
        }
        game.PictureOfProducts("breeding-two-pairs");
        game.Quit();
        // Twelve hours outlast both breedings. The two babies are then turned away for different
        // reasons, the needs of the rabbits and the size of the pandas' enclosure, and the answers
        // below have to come in that order.
        game.Pass(TimeSpan.FromHours(12));
        game.Start();
        game.Run(4);
        game.ClickPin(game.Thing(Nursery));
        game.Answer("Hello, little one!");
        game.Until(() => game.Shows("First things first"), "the player is told that his rabbits need him");
        game.Answer("OK");
        game.Answer("Hello, little one!");
        game.Until(() => game.Shows("No room for the baby"), "he is told that his pandas need a larger enclosure");
        game.PictureOfProducts("breeding-no-room");
        game.Answer("OK");
        game.Restart();
        Assert.Equal((2, 2), (game.Things("animal_rabbit").Count, game.Things("animal_panda").Count));
        // Each baby must lie in the stock as a stack of its own with a count of 1. The two adults
        // of each kind are still the only ones in the park.
        Assert.Equal(2, game.Stock.GetProducts().Count(static stack => stack is { Count: 1, Info: AnimalUserProductInfo { IsBaby: true } }));
    }

    [Fact]
    public void Where_no_more_of_a_kind_live_together_the_baby_is_not_said_to_lack_room()
    {
        // The pair gets six more rabbits beside it, which fills the number that may live together,
        // whatever room is left.
        game.Start(player => player.Level(9).Coins(1000).Family()
            .Furnished(MeadowX, MeadowY + 2, [.. Enumerable.Repeat("animal_rabbit", 6)]).Needing());
        OpenNursery();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.ChoosePair();
        game.Quit();
        game.Pass(Wait);
        game.Start();
        game.Run(4);
        game.ClickPin(game.Thing(Nursery));
        game.Answer("Hello, little one!");
        game.Until(() => game.Shows("The family is complete"), "he is told why the baby stays in the warehouse");
        game.Picture("breeding-complete");
        game.Answer("OK");
    }

    [Fact]
    public void Who_was_chosen_in_one_enclosure_is_no_match_for_another()
    {
        game.Start(player => player.Level(40).Coins(80000).Family()
            .Place("enclosure_mountain_small", 40, 28).Pair("animal_panda", 40, 28)
            .Place<EnclosureObject>("object_lair_mountain", 44, 32, lair => lair.UpgradeStage = 3));
        foreach (var species in (string[])["Rabbit", "Giant panda"])
        {
            OpenNursery();
            game.Click("Choose a pair");
            game.Click(species);
            game.Until(() => game.Shows("Choose a male and a female"), "the player is asked for a pair");
            game.Run(1);
            // True without effort in the first round. The second is the one that counts: a male
            // rabbit was chosen and the windows were hidden without a breeding, and he must not
            // still be chosen for the pandas.
            Assert.Null(game.Host.World.Find<BreedingWindow>()!.SelectedMale.Animal);
            game.Choose(Gender.Male);
            game.Service<IMessageBus>().Publish(new HideAllWindowsMessage(this));
            game.Run(1);
        }
    }

    [Fact]
    public void A_failure_comforts_the_player_and_both_waits_can_be_shortened()
    {
        // With 60 and the park's 12 a pity of -100 puts the sum at -28, so the failure does not
        // depend on luck.
        game.Start(player => player.Level(9).Coins(1000).Diamonds(50).Family(pity: -100));
        OpenNursery();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.ChoosePair();
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
        // Read before the breeding ends, because the comfort is measured as the difference of 50.
        var xp = game.Xp;
        game.Click("Finish now");
        game.Answer("Yes");
        game.Until(() => game.Shows("No baby this time"), "the player is told");
        game.PictureOfProducts("breeding-failed");
        Assert.Equal(50, game.Xp - xp);
        game.Answer("OK");
        game.PictureOfProducts("breeding-cleaning");

        game.Click("Clean now");
        game.Run(1);
        // The question about cleaning is left open while the player goes to the diamond shop.
        // Afterwards the nursery is shown anew, and the cleaning must still be on offer.
        game.Click(game.Host.World.Find<BalanceWidget>()!.Diamonds);
        game.SeeWindow(nameof(PremiumShopWindow));
        game.CloseWindow();
        Manager.ShowBreedingSlotsWindow();
        game.Click("Clean now");
        game.Answer("Yes");
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.Run(1);
        game.Choose(Gender.Male);
        game.PictureOfProducts("breeding-resting");
        game.Answer("Yes");
        game.Choose(Gender.Female);
        game.Answer("Yes");
        game.Until(() => game.Shows("They like each other!"), "both have been chosen");
        // Four questions were answered with Yes, for the breeding, the cleaning and the rest of
        // each animal, and together they cost 4 of the 50 diamonds.
        Assert.Equal(46, game.Diamonds);
    }

    [Fact]
    public void Who_lacks_the_money_for_something_in_the_nursery_finds_it_as_he_left_it()
    {
        // The first animal that Family creates is the male, on whom the rest of the test relies:
        // he needs diamonds to be woken, while the female can be chosen freely.
        game.Start(player => player.Level(9).Coins(10).Diamonds(0).Features("bank").Family()
            .With(static him => him.Park.Animals[0].BreedingCooldown = him.Now.AddHours(1)));
        OpenNursery();
        game.Click("Another place for a pair");
        game.Until(() => game.Shows("Not enough coins"), "he is told");
        game.Player.Press(Key.Escape);
        game.SeeWindow(nameof(BreedingSlotsWindow));
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.Choose(Gender.Female);
        game.Choose(Gender.Male);
        game.Until(() => game.Shows("Not enough diamonds"), "the male still rests");
        game.Player.Press(Key.Escape);
        game.SeeWindow(nameof(BreedingWindow));
        // Turning down the offer leads back to the same window, and the choice made before it must
        // still stand.
        Assert.NotNull(game.Host.World.Find<BreedingWindow>()!.SelectedFemale.Animal);

        game.Choose(Gender.Male);
        game.Answer("Get diamonds");
        game.SeeWindow(nameof(PremiumShopWindow));
        game.CloseWindow();
        // Who goes to the shop for diamonds is not led back to the pair after closing it, unlike
        // one who declines with Escape.
        Assert.Null(game.Window);
        OpenNursery();
        game.Click("Another place for a pair");
        game.Answer("To the bank");
        game.SeeWindow(nameof(BankWindow));
    }

    [Fact]
    public void A_list_without_a_free_pair_says_what_it_takes()
    {
        const string Advice = "No pair is free here. It takes a grown male and a grown female in an enclosure with a shelter.";
        game.Start(player => player.Level(9).Coins(5000).Family());
        OpenNursery();
        // The second place is needed to open the list again while the only pair is busy in the
        // first. The advice must be missing as long as that pair is free and appear once it is
        // not.
        game.Click("Another place for a pair");
        game.Answer("Yes");
        game.Click("Choose a pair");
        Assert.False(game.Shows(Advice));
        game.Click("Rabbit");
        game.ChoosePair();
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
        game.Click("Choose a pair");
        game.Until(() => game.Shows(Advice), "he is told why nobody is there");
        game.Picture("breeding-nobody");
    }

    [Fact]
    public void The_list_of_pairs_comes_back_as_the_player_has_left_it()
    {
        game.Start(player => player.Level(9).Family());
        OpenNursery();
        // Within a visit the filter must outlast the way to the pair and back. The second round
        // shows that a new visit begins with the first entry again and not with Meadow.
        for (var visit = 0; visit < 2; visit++)
        {
            game.Click("Choose a pair");
            game.SeeWindow(nameof(BreedingEnclosureSelectionWindow));
            var types = game.Host.World.Find<BreedingEnclosureSelectionWindow>()!.EnclosureTypeDropdown;
            Assert.Equal(0, types.Chosen);
            game.Choose("EnclosureTypeDropdown", "Meadow");
            game.Click("Rabbit");
            game.SeeWindow(nameof(BreedingWindow));
            game.Player.Press(Key.Escape);
            game.SeeWindow(nameof(BreedingEnclosureSelectionWindow));
            Assert.Equal("Meadow", types.Options[types.Chosen].Text);
            game.Player.Press(Key.Escape);
        }
    }

    [Fact]
    public void An_enclosure_without_a_shelter_says_what_it_takes()
    {
        // Placed without a shelter, which is the one thing this pair lacks.
        game.Start(player => player.Level(3).Place(Nursery, 28, 28).Pair("animal_rabbit", MeadowX, MeadowY));
        OpenNursery();
        game.Click("Choose a pair");
        game.PictureOfProducts("breeding-grey");
        game.Player.Point(game.Host.World.Find<EnclosureBreedingSelectionViewModel>()!.Card.ToPixels(new(20, 20)));
        game.Until(() => game.Host.World.Find<Tooltip>() is { Content.Length: > 0 }, "it says why it is grey");
        game.Click("Rabbit");
        var told = (BreedingImpossibleReasonNotificationData)game.Popup<BreedingImpossibleReasonNotification>().GetData()!;
        game.PictureOfProducts("breeding-conditions");
        // The order counts: the first condition is met and the second is not.
        Assert.Equal([LevelLockState.Unlocked, LevelLockState.Locked], told.Conditions.Select(condition => condition.State));
    }

    [Fact]
    public void A_shelter_that_is_too_small_is_told_before_the_tip_about_shelters()
    {
        game.Guidance = true;
        game.Start(player => player.Level(20).Place(Nursery, 28, 28).Place(Lair, MeadowX + 4, MeadowY + 4)
            .Pair("animal_pony", MeadowX, MeadowY));
        OpenNursery();
        game.Click("Choose a pair");
        game.Click("Shetland pony");
        game.Popup<BreedingImpossibleReasonNotification>();
        // Three seconds in which the tip could come. Checked at once, its absence would prove
        // nothing.
        game.Run(3);
        Assert.False(game.Shows("Shelters"));
        game.Player.Press(Key.Escape);
        game.Run(3);
        // It would speak over the choice of the pair.
        Assert.False(game.Shows("Shelters"));
        // With all windows gone nothing is left for the tip to speak over, so now it has to come.
        // This also shows that it was held back before and not dropped.
        game.Service<IMessageBus>().Publish(new HideAllWindowsMessage(this));
        game.Until(() => game.Shows("Shelters"), "the tip comes");
    }

    [Fact]
    public void The_window_of_an_enclosure_leads_to_its_shelter_and_once_that_is_large_enough_to_a_breeding()
    {
        game.Start(player => player.Level(20).Coins(5000).Place(Nursery, 28, 28).Place(Lair, MeadowX + 4, MeadowY + 4)
            .Pair("animal_pony", MeadowX, MeadowY, pity: 0));
        OpenHome();
        // The shelter placed above has not been upgraded, so it falls short of stage 1 and the
        // window offers the way there instead of a breeding.
        Assert.True(game.Shows("These animals want a shelter of stage 1."));
        game.PictureOfProducts("breeding-advice");
        game.Click("To the shelter");
        game.Click("icon_level_aufstieg");
        game.Answer("Yes");
        // Long enough for the upgrade to finish. The shelter's pin is clicked before the window is
        // opened again and offers the breeding.
        game.Pass(TimeSpan.FromMinutes(30));
        game.Run(4);
        game.ClickPin(game.Thing(Lair));
        OpenHome();
        game.PictureOfProducts("breeding-terms");
        game.Click("BreedingButton");
        game.ChoosePair();
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
        game.Player.Press(Key.Escape);
        OpenHome();
        game.PictureOfProducts("breeding-at-home");
        Assert.True(game.Shows("They want to be left alone."));

        // The fodder is bought from the enclosure's window this time, and the player must end up
        // there again rather than in the nursery.
        game.Click("DefaultFodderButton");
        game.Answer("Yes");
        game.Until(() => game.Shows("They want to be left alone."), "he is back where he has fed them");
    }

    [Fact]
    public void A_pair_that_the_server_refuses_leaves_its_place_free()
    {
        game.Start(player => player.Level(9).Coins(1000).Family());
        game.Expect("not enough");
        OpenNursery();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        var coins = game.Coins;
        // Empties the purse on the server alone. The client still counts its 1000 coins, so it
        // sends the request and the refusal comes from the server.
        game.OnServer(player => player.Get<Wallet>().Balance[Currency.Default] = 0);
        game.ChoosePair();
        // Waits for the whole way back: no request under way, the place free again, and the coins
        // as they were before the pair was chosen.
        game.Until(() => Slot is { CommandPending: false, Requested: null } && game.Coins == coins, "all is as before");
        Assert.Null(Slot.CurrentBreeding);
        game.NeedNotAgree("the server's purse was emptied behind the game's back", "balance");
    }

    [Fact]
    public void What_helps_pairs_is_told_and_counts_on_both_sides()
    {
        game.Start(player => player.Level(21).Coins(1000).Family(pity: 0).Premium(9, "pma_tier_silver", TimeSpan.FromDays(3))
            .With(static him => him.Park.Animals.ForEach(static rabbit => rabbit.VariantId = "spotted")));
        // Set going after the start, so the bonus arrives in a game that is already running.
        game.BeginEvent(new BreedingChance(5), new Discount(DiscountKind.BreedingFodder, 50));
        OpenNursery();
        game.Click("Something helps pairs just now!");
        game.Until(() => game.Shows("+5% chance of a baby"), "the event is named");
        game.PictureOfProducts("breeding-bonuses");
        game.Player.Press(Key.Escape);
        game.Click("Choose a pair");
        game.Click("Rabbit, spotted");
        game.Choose(Gender.Male);
        game.Choose(Gender.Female);
        // Five points from the event, and 15 and 20 percent of 60 from the account and the park, where rabbits are at home.
        Assert.True(game.Shows("Chance: 86%"));
        game.Click("InfoButton");
        game.PictureOfProducts("breeding-colours");
        // These two have no plain young, but most rabbits are plain.
        Assert.DoesNotContain(game.Host.World.FindAll<Text>(), static text => text.Content.Contains("Never born"));
        game.Player.Press(Key.Escape);
        game.Until(() => game.Shows("They like each other!"), "the choice is still there");
        // The control beside the streak's label is reached through the label's parent. Single
        // fails if that parent holds none or several.
        game.Click(game.Host.World.FindAll<Text>().Single(static text => text.Object.Name == "TextBreedingChain").Object.Parent!
            .FindAllBelow<Control>().Single());
        game.Until(() => game.Shows("A lucky streak"), "the streak is explained");
        game.Player.Press(Key.Escape);
        game.Click("Price");
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
        game.PictureOfProducts("breeding-helped");
        // 5 from the event, 9 as 15 percent of 60 and 12 as 20 percent of 60 make 26.
        Assert.Equal(26, Slot.CurrentBreeding!.BonusChance);
        // The client's own sum for the running breeding must equal the chance shown before it: 60
        // and 26, with a pity of 0 that changes nothing.
        Assert.Equal(86, Manager.GetBreedingChance(Slot.CurrentBreeding, includePityCount: true));
        // Rabbits usually take 480 seconds, and 408 is 85 percent of that. The lower bound leaves
        // 8 seconds for what has run since the start.
        Assert.InRange(Slot.CurrentBreeding.BreedingTime.GetRemainingSeconds(), 400, 408);
    }

    [Fact]
    public void Of_several_species_in_an_enclosure_the_player_chooses_one()
    {
        const string Savanna = "park_zaz_savanna";
        game.Start(player => player.Level(28).Coins(5000).In(Savanna).Place(Nursery, 40, 40)
            .Place("enclosure_savanna_small", 24, 24).Place<EnclosureObject>("object_lair_savanna", 32, 32, lair => lair.UpgradeStage = 1)
            .Pair("animal_flamingo", 24, 24).Pair("animal_zebra", 26, 28));
        game.Go(Savanna);
        Manager.ShowBreedingSlotsWindow();
        game.Click("Choose a pair");
        // With several species inside, the card bears the name of the enclosure and not of an
        // animal. The species is asked for in a popup before the pair can be chosen.
        game.Click("Savanna enclosure");
        game.Popup<SelectBreedingAnimalNotification>();
        game.PictureOfProducts("breeding-species");
        game.Click("Flamingo");
        game.ChoosePair();
        game.Until(() => Slot.CurrentBreeding is not null, "they have begun");
    }

    [Fact]
    public void A_player_of_level_6_can_do_what_the_story_asks_of_him()
    {
        game.Story = game.Guidance = true;
        // He stands just before the breeding task, with a pair, and Newcomer has to get from there
        // through the task of the baby.
        game.Start(player => player.Level(6).Coins(700).Pair("animal_rabbit", MeadowX, MeadowY, pity: 0)
            .FinishedBefore("quest_16_breeding"));
        new Newcomer(game).PlayThrough("quest_16_breeding", "quest_17_baby");
    }

    [Fact]
    public void Who_does_not_wait_for_the_answer_keeps_the_shelter_and_takes_up_a_task_with_the_count_of_the_server()
    {
        // The detour is laid before the start. It does no harm at first and begins to delay
        // answers once Wrong is set.
        var way = game.Detour();
        game.Start(player => player.Level(9).Coins(1000).Family()
            .With(self => player.Feature<DailyTasks>().CreateDailyTask(self, "daily_breed")));
        OpenNursery();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        // Kept so that it can be put back. Without patience the player goes on while the answers
        // are still held up, which is the situation this test needs.
        var patience = game.Player.Patience;
        (way.Wrong, game.Player.Patience) = (BadConnection.Fault.Late, 0);
        game.ChoosePair();
        game.SeeWindow(nameof(BreedingSlotsWindow));
        game.Service<IMessageBus>().Publish(new HideAllWindowsMessage(this));
        game.Run(1);
        game.Click(game.Thing(Lair));
        game.Run(1);
        // The request is still unanswered, but the shelter already counts as in use: the icon for
        // putting it away is seen and cannot be clicked, and neither can the one for selling.
        Assert.True(game.CanClick("icon_breeding_orange") && game.Shows(Icons.ICON_BACK_TO_INVENTORY));
        Assert.False(game.CanClick(Icons.ICON_BACK_TO_INVENTORY) || game.CanClick(Icons.ICON_SELL_FROM_PARK));
        var (tasks, task) = (game.Service<ITaskManager>(), Assert.Single(game.Service<ITaskManager>().GetTasks()));
        // Accepted while the breeding's answer is still held up, so the client settles both only
        // after the release.
        tasks.AcceptTask(task);
        game.Run(1);
        way.Release();
        game.Player.Patience = patience;
        game.Until(() => task.State == TaskState.Started, "he has taken it up");
        // The breeding was asked for before the task was accepted, so it must not count towards
        // it, even though its answer comes later.
        Assert.Equal(0, task.Conditions[0].Progress);
    }

    /// <summary>The window of the meadow, where it tells of breeding.</summary>
    private void OpenHome()
    {
        game.Run(0.6);
        // The icon clicked next belongs to whatever is hit here. The point has to lie on the
        // enclosure itself and not on the shelter, which the test places at MeadowY + 4.
        game.Click(MeadowX, MeadowY + 7);
        game.Click("icon_info");
        game.Click("Animals");
    }

    /// <summary>
    /// Needs a nursery in the park, from Family or placed by hand. The four seconds come first so
    /// that its pin is there to be clicked after a start or after other windows.
    /// </summary>
    private void OpenNursery()
    {
        game.Run(4);
        game.ClickPin(game.Thing(Nursery));
        game.Until(() => game.Shows("Nursery"), "the nursery is open");
    }
}
