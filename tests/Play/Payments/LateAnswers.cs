/*
 * Holds the cases for LateAnswerTests in two tables. Questions tells for each case which command a
 * yes sends, how the zoo is prepared, and how the player gets to the question; Ask stops there,
 * and the test lets time pass and answers. Untried gives a reason for commands that have no case.
 * Together they have to name every payment request and every command with its own IsStillPossible,
 * and no command may be in both. The helpers at the end find services, click through popups and
 * change the prepared player.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Bank;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Boosters.Commands;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Bulldozer;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Terrain;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Events.Boosters;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Doors;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.PremiumAccount.Stamps;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Commands;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.PremiumAccount;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Social.Guilds.Shop;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Breeding;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Extensions;
using Halvorn.Tests.Play.Friends;
using Halvorn.Tests.Play.Needs;
using Halvorn.Tests.Play.PremiumAccount;
using Halvorn.Tests.Play.Rehab;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using System.Text;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;

namespace Halvorn.Tests.Play.Payments;

/// <summary>The questions that can be answered too late.</summary>
internal static class LateAnswers
{
    /// <summary>
    /// These ids serve twice, to place a thing in the zoo and to find it again on the screen. Bar
    /// is also the beginning of its upgrade's id, so another building there needs an upgrade that
    /// ends in "_upgrade_1".
    /// </summary>
    private const string Rabbit = "animal_rabbit", Bar = "building_store_drink_large", Chest = "building_treasure_chest";
    private const string Stump = "debris_stump", Egg = "deco_event_spring_egg", Now = "icon_fast_forward";

    /// <summary>
    /// The key names the case in the test list and in its picture. A key used twice would silently
    /// replace the earlier case, because the initializer assigns by index. Command is compared with
    /// the exact type, so a base class won't do. Times in the zoo are chosen against Thought: a
    /// baby with 600 seconds left is grown long before the usual 20 days are over, while one with
    /// 60 * 86400 seconds, or 60 days, is still small and can only have become dearer or cheaper.
    /// </summary>
    public static readonly Dictionary<string, LateAnswer> Questions = new()
    {
        ["a patient is healed"] = new(typeof(AnimalInstantHealedRequest),
            player => player.In(Hospital).Patient(Rabbit, 85, PreparedPatients.AllNeeds)
                .Staff("single_zookeeper").Staff("single_veterinarian"),
            game =>
            {
                // The patient has to be in view before Choose can click on him. Thought is three
                // hours here, not 20 days.
                game.VisitPatients();
                Choose(game, Rabbit, Now);
            }) { Thought = TimeSpan.FromHours(3) },
        ["a baby grows up at once"] = new(typeof(AnimalInstantGrowUpRequest),
            player => player.Features("skipbabytime").Baby(Rabbit, 29, 42, 600), game => Choose(game, Rabbit, Now)),
        ["a baby grows up at half the price"] = new(typeof(AnimalInstantGrowUpRequest),
            player => player.Features("skipbabytime").Baby(Rabbit, 29, 42, 60 * 86400), game => Choose(game, Rabbit, Now))
            { Event = "19_01_me_breeding" },
        ["a baby stays small at half the price"] = new(typeof(ExtendBabyTimeRequest),
            player => player.Features("extendbabytime").Baby(Rabbit, 29, 42, 1),
            game => game.Click(Grown(game).Option2SingleButton)) { Event = "19_08_me_animals" },
        ["all babies stay small at half the price"] = new(typeof(ExtendMultipleBabyTimeRequest),
            player => player.Features("extendbabytime").Baby(Rabbit, 29, 42, 1).Baby(Rabbit, 31, 42, 1),
            game => game.Click(Grown(game).Option2AllButton)) { Event = "19_08_me_animals" },

        ["a house is finished"] = new(typeof(AccelerateConstructionRequest),
            player => player.Place(Bar, 28, 30).With(him => him.Park.Buildings[^1].CompletionTime = him.Now.AddHours(2)),
            game => game.Thing(Bar).GetModule<EntityConstructionModule>()!.BuyFinishConstruction()),
        ["an upgrade begins in a sale"] = new(typeof(StartUpgradeRequest),
            player => player.Place(Bar, 28, 30), game => Choose(game, Bar, "icon_level_aufstieg")) { Event = "19_02_me_mayor_upgrades" },
        ["an upgrade is finished"] = new(typeof(AccelerateUpgradeRequest),
            player => player.Place(Bar, 28, 30).With(him =>
                him.Park.Buildings[^1].Upgrades.Add(new() { UpgradeId = $"{Bar}_upgrade_1", CompletionTime = him.Now.AddHours(3) })),
            game => game.Thing(Bar).GetModule<UpgradeModule>()!.AccelerateUpgrade()),
        ["a chest is filled"] = new(typeof(ResetTreasureChestTimerRequest),
            player => player.Place(Chest, 30, 30).With(him =>
                (him.Park.Buildings[^1].LastTreasureChest, him.Park.Buildings[^1].TreasureChestsOpened) = (him.Now, 5)),
            game => game.Service<ITreasureChestManager>().ResetChestTimer(game.Thing(Chest).GetModule<TreasureChestModule>()!)),
        ["debris is cleared at once"] = new(typeof(AccelerateCleanDebrisRequest),
            player => player.Place(Stump, 30, 30).With(him => him.Park.Debris[^1].Time = him.Now.AddHours(1)),
            game => game.ClickPin(game.Thing(Stump))),
        ["land in a sale"] = new(typeof(Fennic.Features.Extensions.BuyExtensionRequest),
            player => player, game => game.ClickSign("extension_main_01")) { Event = "19_01_me_land" },

        ["the young are there at once"] = new(typeof(AccelerateBreedingRequest),
            player => player.Family().Expecting(), game => Nursery(game).AccelerateBreeding(Nursery(game).BreedingSlots[0])),
        ["fodder in a sale"] = new(typeof(UseBreedingFodderRequest),
            player => player.Family().Expecting(), game => Nursery(game).UseDefaultFodder(Nursery(game).BreedingSlots[0]))
            { Event = "19_01_me_breeding" },
        ["a place of the nursery is cleaned"] = new(typeof(RefreshBreedingSlotRequest),
            player => player.Family().With(him => SlotOf(him).CleaningTime = him.Now.AddHours(3)),
            game => Nursery(game).AccelerateCleaning(Nursery(game).BreedingSlots[0])),
        ["a parent is rested"] = new(typeof(RefreshAnimalRequest),
            player => player.Family().With(him => him.Park.Animals[0].BreedingCooldown = him.Now.AddHours(3)),
            game => Nursery(game).RefreshAnimalCooldown(game.Things(Rabbit)[0].GetModule<Fennic.Features.Animals.AnimalDataProvider>()!)),

        ["somebody is hired in a sale"] = new(typeof(HireEmployeeRequest), player => player.Place(PreparedStaff.House, 28, 28), game =>
        {
            // A free slot has to exist, or the message below would carry null. The first team
            // template will do, since the case is about the price and not about who is hired.
            var (staff, team) = (game.Service<IEmployeeManager>(), game.Service<IEmployeeManager>().TeamTemplates.GetTemplates()[0]);
            // The seven days are given twice, to the quote and to the message. Changed in one
            // place alone, he would be asked the price of a different time. The price is worked
            // out now, during the event, and goes along in the message.
            Publish(game, new HireEmployeeMessage(
                game, staff.GetFreeEmployeeSlot()!, team, (VOPrice)WageQuote.For([team], 7, extends: false).Price, 7, null));
        }) { Event = "19_04_me_friends" },
        ["a contract that ends is made longer"] = new(typeof(ExtendEmployeeContractRequest),
            player => player.Place(PreparedStaff.House, 28, 28).Staff("single_gardener", days: 2), game =>
            {
                // The gardener is the one team in this zoo. His contract has 2 days left and the
                // player thinks for 20, so it has run out by the time of the yes.
                var team = game.Service<IEmployeeManager>().EmployeeTeams[0];
                // The quote is for extending this same team, by the same seven days that the
                // message names.
                Publish(game, new ExtendEmployeeContractMessage(game, team, (VOPrice)WageQuote.ToExtend([team], 7).Price, 7));
            }),
        ["all contracts are made longer in a sale"] = new(typeof(ExtendAllEmployeeContractsRequest),
            player => player.Place(PreparedStaff.House, 28, 28).Staff("single_gardener", days: 40).Staff("single_zookeeper", days: 40),
            game =>
            {
                // Both contracts have 40 days, so after 20 days of thought they still run, and it
                // is the price that may have changed, not the staff.
                var staff = game.Service<IEmployeeManager>();
                // The popup is shown with the game as its sender, so it can't be mistaken for a
                // word from the command. Templates and slots are both drawn from EmployeeTeams in
                // the same order: entry 0 of each belongs to one team, entry 1 to the other.
                game.Service<IMessageBus>().Show(new ShowPopupMessage(
                    game, typeof(ExtendEmployeeContractNotification), null, new ExtendEmployeeContractNotificationData
                    {
                        EmployeeTeamTemplates = [.. staff.EmployeeTeams.Select(team => staff.TeamTemplates.GetTemplate($"{team.EmployeesTeamId}")!)],
                        EmployeeSlots = [.. staff.EmployeeTeams.Select(team => staff.GetSlotForEmployee(team)!)],
                    }));
            }) { Event = "19_04_me_friends", Answer = "PriceConfig" },

        ["a patient on offer"] = new(typeof(BuyRehabShopOfferRequest), player => player.Host(),
            game => Offers(game).BuyOfferItem(Offers(game).CurrentOffer!.Offers[0].Id)),
        ["all patients on offer"] = new(typeof(BuyAllRehabShopOffersRequest),
            player => player.Host(), game => Offers(game).BuyAllItems()),
        ["other patients"] = new(typeof(RerollRehabShopRequest), player => player.In(Hospital), game => Offers(game).RerollOffer())
            { Thought = TimeSpan.FromHours(9) },

        ["the special offer"] = new(typeof(BuySpecialOfferRequest), player => player.Features("specialoffers"), game =>
        {
            // Moves on to the next Tuesday, or stays if it is one. On a Friday (5) it is (2 - 5 +
            // 7) % 7 = 4 days, on a Tuesday 0. Without the 7 the Friday would give -3, and time
            // would have to go backwards.
            game.Pass(TimeSpan.FromDays((DayOfWeek.Tuesday - game.Now.DayOfWeek + 7) % 7));
            // The game gets a few seconds to take in the new day before the offers are shown.
            game.Run(3);
            game.Service<ISpecialOffersManager>().Show();
            game.Click("15");
        }),
        ["the trader's offer"] = new(typeof(BuyPersonalizedOfferRequest),
            player => player.With<StorySeen>(seen => seen.TutorialFinished = true), game =>
            {
                // The way to the offers is the pin over the trader; the zoo has the tutorial
                // marked as finished beforehand.
                game.ClickPin(game.Thing("npc_trader"));
                game.Run(1);
                // Clicks on the element below the price of an offer that is found in the scene, so
                // the case doesn't depend on which offer he makes or what it costs.
                game.Click(game.Host.World.Find<PersonalizedOfferItemView>()!.Price.Object.Find<Engine.Canvas.Element>()!);
            }),
        ["flowers in a sale"] = new(typeof(BuyShopProductCommand), player => player, game =>
        {
            // The event has opened a window at the start, which would lie over the shop.
            game.CloseWindow();
            game.OpenShop("Decorations", "Flowers");
            // The item is found by its id, and the click goes to the name that the shop shows for
            // it. The popup that follows has "Buy" on its button, hence the Answer.
            game.Click(game.Shop.GetItem("product_deco_flower_tulip")!.Translation);
        }) { Event = "19_03_me_flowers", Answer = "Buy" },
        ["the last parts for less dust"] = new(typeof(CompleteConvertibleRequest),
            player => player.Stock("animal_goat_part", 8).Balance(Currency.Dust, 50), game =>
            {
                // The zoo has 8 parts in stock and 50 dust; GetProduct has to find the parts, or
                // the request could not be made.
                var (parts, converter) = (game.Stock.GetProduct("product_animal_goat_part")!, game.Service<IProductConverterManager>());
                // The price is worked out during the event and handed to the request, which then
                // waits with it while the player thinks.
                var request = new CompleteConvertibleRequest(parts, converter.GetCompletionPrice(parts));
                // The texts are of no matter, since the test looks for the yes. The request is
                // executed in the callback, so nothing is sent before he answers.
                request.ShowConfirmationPopup("?", "?", _ => game.Service<IPaymentManager>().ExecuteRequest(request), "");
            }) { Event = "19_02_me_booster" },

        ["all friends are helped for less"] = new(typeof(CompleteAllFriendJobsRequestCommand),
            player => player.Named("Ada").Features("friends").Friend("Amara").Friend("Bruno"), game =>
            {
                // The window of the event goes first, so that the menu can be reached.
                game.CloseWindow();
                game.ChooseFromMenu("Friends");
                game.Click("My friends");
                // Both friends are there when he is asked, and both stay; what changes while he
                // thinks is the time, and with it the event.
                game.Click("Help everybody");
            }) { Event = "19_04_me_friends" },
        ["all friends are helped, and one is none any more"] = new(typeof(CompleteAllFriendJobsRequestCommand),
            player => player.Named("Ada").Features("friends").Friend("Amara").Friend("Bruno"), game =>
            {
                game.OpenFriends();
                game.Click("Help everybody");
                // Amara leaves when the question already stands. Done earlier, he would be asked
                // about Bruno alone. Until then waits for the game to hear of it: of two friends
                // one is left.
                game.Prepare(static player => player.LeftBy("Amara"));
            }) { Until = static game => game.Service<IFriendsManager>().Friends.Count == 1 },
        ["the rest is done for somebody who is no friend any more"] = new(typeof(CompleteFriendJobsRequest),
            player => player.Named("Ada").Features("friends").Friend("Amara"), game =>
            {
                game.OpenFriends();
                game.Click("Visit");
                // The visit begins some time after the click. Arrive has to come after that, or it
                // could find the player still at home with no journey to finish.
                game.Until(() => game.Service<IInstanceManager>().Switching, "the player is on his way");
                game.Arrive();
                game.Click("AccelerateButton");
                // As with Amara above, she goes after the question has come. She was the only
                // friend, so Until waits for an empty list.
                game.Prepare(static player => player.LeftBy("Amara"));
            }) { Until = static game => game.Service<IFriendsManager>().Friends is [] },
        ["playing with them at once"] = new(typeof(AcceleratePlayingRequest),
            player => player.Place(PreparedStaff.House, 28, 28).Furnished(PreparedEnclosures.MeadowX, PreparedEnclosures.MeadowY, Rabbit)
                .Needing(play: 0).Staff("single_zookeeper"),
            game => game.Click(game.OpenCare<NeedWidget>(
                game.Thing(Rabbit).GetModule<Fennic.Features.Animals.AnimalDataProvider>()!.EnclosureEntity!).ButtonFastForward)),

        ["more time for a challenge"] = new(typeof(ExtendTimeRequest), player => player, game =>
        {
            // ServeChallenge has left a single task in the table, so anything else here means that
            // the table was not taken.
            var challenge = Assert.Single(game.Service<ITaskManager>().GetTasks());
            // The challenge is accepted first, so that it is under way when more time is offered
            // for it.
            game.Service<ITaskManager>().AcceptTask(challenge);
            new ExtendTimeRequest(challenge).Offer();
        }) { First = ServeChallenge },
        ["card packs of the fair"] = new(typeof(BuyEventBoosterRequest), player => player.Features("booster"), game =>
        {
            // The window has to be in front before the click, which looks for its text in what is
            // shown.
            game.SeeWindow("BoosterEventWindow");
            game.Click("25");
        }) { Event = "19_02_me_booster" },
        ["eggs for diamonds"] = new(typeof(BuyEventShopItemRequest), player => player, game =>
        {
            game.SeeWindow(nameof(DecoEventWindow));
            // The shop of the event's currency is opened directly, after the event's own window
            // has been seen.
            game.Service<IPaymentManager>().Shops.Open(CurrencyShop.Event);
            game.Click("20");
        }) { Event = "19_04_se_spring" },
        ["eggs where there were some"] = new(typeof(ChargeEventDecoRequest), player => player.Place(Egg, 28, 28), game =>
        {
            // Sends what the game has queued, so that nothing of it reaches the server after the
            // record is changed below.
            game.SendBatch();
            // The egg from the zoo is the last decoration. Its drop time is cleared on the server
            // here and in the game below; with one side alone, the two would disagree about
            // whether it can be charged.
            game.OnServer(player => player.Park.Decorations[^1].EventCurrencyDropTime = null);
            var egg = game.Thing(Egg).GetModule<DecorationDataProvider>()!;
            egg.Data.EventCurrencyDropTime = null;
            // Offer asks the question by itself, so no click is needed.
            new ChargeEventDecoRequest(egg).Offer();
        }) { Event = "19_04_se_spring" },
        ["a reward for eggs"] = new(typeof(BuyEventRewardCommand), player => player, game =>
        {
            // The reward is paid in eggs, so he first buys some for diamonds, just as in the case
            // "eggs for diamonds".
            game.SeeWindow(nameof(DecoEventWindow));
            game.Service<IPaymentManager>().Shops.Open(CurrencyShop.Event);
            game.Click("20");
            // This yes belongs to the eggs. It has to be given here, because the test answers one
            // question, and that is to be the one about the reward.
            game.Answer("Yes");
            game.CloseWindow();
            // The window is opened again after the purchase, so it shows what he has now.
            game.SeeWindow(nameof(DecoEventWindow));
            game.Click("120");
        }) { Event = "19_04_se_spring", Answer = "Buy" },
        ["yesterday's door"] = new(typeof(BuyCalendarEventRewardRequest), player => player, game =>
        {
            game.SeeWindow(nameof(CalendarEventWindow));
            // The event has just begun, so door 1 is today's. A day later it is yesterday's, which
            // is the one that costs something.
            game.Pass(TimeSpan.FromDays(1));
            game.Run(2);
            // What has popped up during the day would lie over the door.
            game.ClosePopups();
            game.Click("1");
        }) { Event = "19_05_cal_may" },

        ["a level of the season"] = new(typeof(BuySeasonPassLevelUpRequest),
            InSeason, game => game.Service<ISeasonPassManager>().BuySeasonPassLevel())
            { Thought = TimeSpan.FromDays(40) },
        ["feathers"] = new(typeof(BuySeasonPassPackageRequest), InSeason, game =>
        {
            // As with the eggs, the shop of the currency is opened directly. Forty days of thought
            // take him further than the usual 20, towards the end of the season.
            game.Service<IPaymentManager>().Shops.Open(CurrencyShop.Feather);
            game.Click("30");
        }) { Thought = TimeSpan.FromDays(40) },
        ["what the next season doesn't sell"] = new(typeof(BuySeasonPassShopItemRequest),
            player => InSeason(player).Balance(Currency.Season_pass, 500).With<Season>(static season =>
            {
                // InSeason has set 160 just before. This comes after it and wins, so the season
                // begins at zero here; the order of the two calls matters.
                season.Xp = 0;
                season.Claimed.Add(new(Fennic.Rules.SeasonPass.SeasonPassType.Standard, 1));
            }),
            game => game.Service<IMessageBus>().Show(new ShowPopupMessage(
                game, typeof(BuySeasonPassShopItemNotification), null, new BuySeasonPassShopItemNotificationData(
                    game.Service<ISeasonPassManager>().SeasonPassTemplate!.ShopProducts.SeasonsLeft1![0], static () => { }))))
            { Thought = TimeSpan.FromDays(40), Answer = "Buy" },
        ["a level of the premium account"] = new(typeof(Fennic.Progress.PremiumAccount.Levels.BuyPremiumAccountLevelRequest),
            player => player.Premium(2, "pma_tier_bronze", TimeSpan.FromDays(3)), game =>
            {
                // The question comes after a choice has been made in what this shows, hence the
                // second click. The account was given 3 days, so it has run out when he answers
                // after 20.
                game.Service<IPremiumAccountManager>().GetLevelManager().BuyLevelUp();
                game.Click("6");
            }),
        ["flowers for stamps"] = new(typeof(ExchangeStampCoinsCommand),
            player => player.Premium(9, "pma_tier_silver", TimeSpan.Zero).Balance(Currency.Stamp, 3)
                .With(him => him.Get<PremiumRecord>().Term = new("pma_tier_silver", null, him.Now.ToUnixTimeSeconds() + 3600)), game =>
            {
                // The term in the zoo ends 3600 seconds, or one hour, after the start. The clicks
                // below fit into that hour, and the 20 days of thought don't. Until waits for the
                // tier to be gone, so that the answer surely comes without it.
                game.Service<IPremiumAccountManager>().ShowStampNotification(0);
                game.Click("Stamp shop");
                game.Click("Hydrangeas");
                // This click brings up the question with "Buy" on it, which the test then leaves
                // open.
                game.Click("Take it");
            })
            { Answer = "Buy", Until = static game => game.Service<IPremiumAccountManager>().GetPremiumAccount().CurrentTier is null },
        ["more days of the premium account"] = new(typeof(Fennic.Progress.PremiumAccount.Tiers.ExtendPremiumAccountRequest),
            player => player.Premium(2, "pma_tier_bronze", TimeSpan.FromDays(3)), game =>
            {
                var premium = game.Service<IPremiumAccountManager>();
                // The current tier has to be there, so this is asked while the 3 days still run.
                // With useProduct false the seven days are bought, which is the request under
                // test.
                premium.ExtendPremiumAccount(premium.GetLevelManager().GetCurrentTier()!, 7, useProduct: false);
            }),
    };

    /// <summary>Why nobody can be too late for these.</summary>
    public static readonly IReadOnlyList<(string Why, Type[] Commands)> Untried =
    [
        ("It always costs the same, and has no end.", [
            typeof(ExchangeDiamondsRequest), typeof(BuyFuelPackageRequest), typeof(BuyEmployeeSlotRequest), typeof(ClaimBoosterRequest),
            typeof(ExtendMaxFriendSlotsCommand), typeof(RerollFriendGiftsRequest), typeof(UnlockFeatureRequest), typeof(BuyBoosterRequest),
            typeof(StartCleanDebrisRequest),
            typeof(InstantCleanDebrisRequest), typeof(InstantCleanAllDebrisRequest), typeof(GrantAllNPCRewardsRequest),
            typeof(UnlockBreedingSlotRequest), typeof(BreedingStartRequest), typeof(ExtendBuyLimitCommand)]),
        ("Nobody is asked: it is done with the hand, and costs what the hand has taken.", [
            typeof(MoveMultipleRequest), typeof(RemoveMultipleRequest), typeof(ChangeTerrainRequest), typeof(FeedEnclosureRequest),
            typeof(AnimalNeedRequest), typeof(ChargeFeedingTroughRequest), typeof(ExtendEnclosureRequest), typeof(BuyParkRequest),
            typeof(RedeemCalendarEventRewardCommand)]),
        ("It is like playing with them.", [
            typeof(AccelerateFeedingRequest), typeof(AccelerateCleaningRequest), typeof(AccelerateAnimalNeedRequest),
            typeof(ChargeEnclosureObjectRequest)]),
        ("The server's no is an answer like any other.", [
            typeof(CreateGuildRequest), typeof(DonateRequest)]),
        ("Contests have tests of it.", [typeof(DonateToContestCommand)]),
        ("The question goes with the shells that it is about.", [typeof(BuyShellgameOfferRequest), typeof(OpenShellCommand)]),
        ("Nobody sells any yet.", [typeof(BuyGuildShopItemCommand), typeof(BuyActionsCommand)]),
    ];

    /// <summary>It is the only task there is.</summary>
    private static void ServeChallenge(TestGame game)
    {
        game.Story = true;
        // The first line of the real table is kept as the header, so the names of the columns are
        // those that the server reads. No other line is taken over.
        var head = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", "tasks.tsv")).First();
        // The row has 15 fields, two of them empty between doubled tabs. They have to stand in the
        // order of the header, so a column added to the real table needs its place here too. This
        // must be served before the server starts and reads its tables, which is why the case
        // passes the method as First.
        game.Serve(Path.Combine("tables", "tasks.tsv"), Encoding.UTF8.GetBytes(
            $"{head}\nquick\tchallenge\tgardener\t1\t\t5\tPlantsWateredCondition\t\tGrantBalanceAction\tQuick\tSchnell\t?\t?\t!\t!"));
    }

    /// <summary>
    /// The helpers take the game of the running test and keep nothing themselves, since this class
    /// is shared by all cases.
    /// </summary>
    private static IBreedingManager Nursery(TestGame game) => game.Service<IBreedingManager>();

    private static IRehabShopService Offers(TestGame game) => game.Service<IRehabShopService>();

    /// <summary>The popup waits until the event has been read about.</summary>
    private static AnimalGrownNotification Grown(TestGame game)
    {
        // Waits for the window instead of closing at once: if it opened later, it would hold back
        // the popup. It comes from an event, so a case without Event would wait here in vain.
        game.Until(() => game.Window is { IsOpen: true }, "the event is announced");
        game.CloseWindow();
        // The babies of these cases have 1 second left, so they are grown by now. Which button is
        // clicked, for one or for all, is up to the caller.
        return game.Popup<AnimalGrownNotification>();
    }

    /// <summary>
    /// The icon is one of those that appear for the thing once it is clicked on, so the two clicks
    /// can't change places. A window left open would take the first of them.
    /// </summary>
    private static void Choose(TestGame game, string thing, string icon)
    {
        // An event has begun with it.
        if (game.Window is { IsOpen: true }) game.CloseWindow();
        game.Click(game.Thing(thing));
        game.Click(icon);
    }

    /// <summary>
    /// T is inferred as the message's own class, such as HireEmployeeMessage, and the bus gets it
    /// as that and not as a bare IMessage.
    /// </summary>
    private static void Publish<T>(TestGame game, T message) where T : class, IMessage => game.Service<IMessageBus>().Publish(message);

    /// <summary>
    /// The season is named by a fixed id, not found by the clock. A case that needs other values
    /// sets them on the result, as the one with Xp 0 does.
    /// </summary>
    private static PreparedPlayer InSeason(PreparedPlayer player) => player.Features("seasonpass").With<Season>(static season =>
        (season.Id, season.Xp) = ("season_2026_01", 160));

    /// <summary>The pair has been together for a while.</summary>
    private static PreparedPlayer Expecting(this PreparedPlayer player) => player.With(him => SlotOf(him).CurrentBreeding = new()
    {
        EnclosureId = him.Park.Enclosures[0].Id, MaleId = him.Park.Animals[0].Id, FemaleId = him.Park.Animals[1].Id,
        BreedingTime = him.Now.AddHours(3),
    });

    /// <summary>
    /// Gives the record itself, not a copy, so callers can set its times directly. Some building
    /// has to have slots, and at least one of them, so Family comes before any use. It is the first
    /// slot, as is BreedingSlots[0] on which the cases then act in the game.
    /// </summary>
    private static Fennic.Server.Features.Breeding.BreedingSlot SlotOf(Fennic.Server.Player player) =>
        player.Park.Buildings.Find(static building => building.BreedingSlots is not null)!.BreedingSlots![0];
}
