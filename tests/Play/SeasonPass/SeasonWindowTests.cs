/*
 * Plays the season by clicks on its windows: the quiz, the track with its rewards, the purchase of
 * a paid row and the feather shop. InSeason gives most of the tests a player with a chosen amount
 * of XP, OpenSeason brings up the track, and Cell finds the reward to click. Results are read from
 * the season and quiz managers, often again after a restart, to show that they were kept. After a
 * window has been closed and opened again, the tests take it from the game anew before looking for
 * cells or buttons in it.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Story;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Tests.Play.SeasonPass;

/// <summary>The player goes through the season by its windows.</summary>
public sealed class SeasonWindowTests : PlayTest
{
    private const string Now = "season_2026_01", Next = "season_2026_04";

    private ISeasonPassManager Pass => game.Service<ISeasonPassManager>();
    private IQuizManager Quiz => game.Service<IQuizManager>();

    [Fact]
    public void The_story_leads_to_the_quiz_in_which_only_some_answers_count_each_day()
    {
        game.Story = true;
        game.Start(player => player.Level(22).FinishedBefore("quest_56_season"));
        new Newcomer(game).PlayThrough("quest_56_season");
        // The story itself has him answer questions, so the day's count stands at 3 before the
        // test asks any more.
        Assert.Equal((3, 80L), (Quiz.QuestionDonePerPeriod, Pass.UserData.SeasonPassXp));

        game.Restart();
        new Newcomer(game).Attend();
        game.OpenSeason();
        game.Click("Animal quiz");
        game.Run(0.5);
        game.Picture("season-quiz");
        game.Click("Ask me!");
        game.Run(0.5);
        game.Picture("season-quiz-question");
        game.AnswerQuestion(right: false);
        game.Picture("season-quiz-wrong");
        // A wrong answer does not use up one of the day's questions.
        Assert.Equal(3, Quiz.QuestionDonePerPeriod);
        // Two right answers bring the count from 3 to 5, at 10 XP each: 80 becomes 100.
        for (var more = 0; more < 2; more++)
        {
            game.Click("Next question");
            game.AnswerQuestion(right: true);
        }
        game.Picture("season-quiz-done");
        game.Click("Done for today");
        // After the fifth, asking again only brings a message. Count and XP must stay as they are.
        game.Click("Ask me!");
        game.Answer("OK");
        Assert.Equal((5, 100L), (Quiz.QuestionDonePerPeriod, Pass.UserData.SeasonPassXp));
        game.Agree();

        // The day ends while the window is open.
        game.Pass(TimeSpan.FromDays(1));
        game.SeeWindow(nameof(SeasonPassWindow));
        Assert.Equal(0, Quiz.QuestionDonePerPeriod);
        // The restart of the day changes the row of days played, which is not what this test is
        // about, so that value is left out of the comparison.
        game.NeedNotAgree("who logs in on another day plays one more day in a row", "played_in_row");
    }

    [Fact]
    public void Rewards_are_taken_with_a_click_and_the_store_opens_another_row()
    {
        game.Start(player => InSeason(player, xp: 320).Diamonds(100));
        // The buttons for the paid rows depend on the store, which is not there right after the
        // start.
        game.Until(() => PublisherServices.GetService<VevAravivaZazozed>().IsAvailable, "the store is open");
        game.Run(1);
        game.Picture("season-hud");
        game.Player.Point(game.SpotOn(game.Host.World.Find<SeasonPassWidget>()!.DropLocation)!.Value);
        game.Run(0.5);
        // With 320 XP he is at level 5, and 320 and 64 make the 384 at which level 6 begins.
        Assert.True(game.Shows("64 more XP to level 6."));
        var window = game.OpenSeason();
        game.PictureOfProducts("season-window");
        game.Click(Cell(window, SeasonPassType.Standard, 3));
        // The second click on the same reward must not take it again, and level 6 has not been
        // reached and only brings a message. One claim remains from three clicks.
        game.Click(Cell(window, SeasonPassType.Standard, 3));
        game.Click(Cell(window, SeasonPassType.Standard, 6));
        game.Answer("OK");
        Assert.Equal([new(SeasonPassType.Standard, 3)], Pass.UserData.RewardsClaimed);

        game.Click(window.PremiumBuyButton);
        game.SeeWindow(nameof(BuySeasonPassWindow));
        game.PictureOfProducts("season-buy");
        game.Click("Free");
        // The first purchase is broken off at the payment. The row must still be for sale
        // afterwards, which the second attempt shows.
        game.Click("Cancel");
        game.Run(2);
        // The window is fetched anew, because the purchase has led away from the one held in the
        // variable.
        game.Click(((SeasonPassWindow)game.Window!).PremiumBuyButton);
        game.SeeWindow(nameof(BuySeasonPassWindow));
        game.Click("Free");
        game.Click("Pay");
        game.Until(() => game.Shows("Feather track") && TestGame.FrontPopup is { IsOpen: true }, "he is told");
        game.Picture("season-bought");
        while (TestGame.FrontPopup is { IsOpen: true }) game.Answer("OK");
        game.SeeWindow(nameof(SeasonPassWindow));
        window = (SeasonPassWindow)game.Window!;
        game.Click(Cell(window, SeasonPassType.Premium, 1));
        game.PictureOfProducts("season-window-premium");
        // The button of the row he has bought is gone, while the golden one is still offered.
        Assert.Equal((false, true), (window.PremiumBuyButton.Object.Active, window.VipBuyButton.Object.Active));

        game.Restart();
        // The two are level 3 of the free row, taken before the purchase, and level 1 of the paid
        // one, taken after it.
        Assert.Equal(2, Pass.UserData.RewardsClaimed.Count);
        Assert.True(Pass.UserData.Owns(SeasonPassType.Premium));
    }

    [Fact]
    public void The_store_opens_the_golden_row_as_well()
    {
        game.Start(player => InSeason(player, xp: 1500).Diamonds(0));
        game.Until(() => PublisherServices.GetService<VevAravivaZazozed>().IsAvailable, "the store is open");
        var window = game.OpenSeason();
        // The track opens where the player stands, not at its start: with 1500 XP that is the
        // middle.
        Assert.Equal(0.5f, window.Rewards.Share.X, 0.01f);
        game.Service<IMessageBus>().Publish(new ShowTipMessage(this, "tip_money"));
        game.Run(1);
        game.Picture("season-tip");
        // The sparkles would shine through the tip, so they must be hidden as long as it is open
        // and come back when it is closed.
        Assert.False(Sparkle());
        game.Answer("Got it");
        Assert.True(Sparkle());

        game.Click(window.VipBuyButton);
        game.SeeWindow(nameof(BuySeasonPassWindow));
        game.PictureOfProducts("season-buy-golden");
        game.Click("BuyButton");
        game.Click("Pay");
        game.Until(() => game.Shows("Golden track") && TestGame.FrontPopup is { IsOpen: true }, "he is told");
        while (TestGame.FrontPopup is { IsOpen: true }) game.Answer("OK");
        game.SeeWindow(nameof(SeasonPassWindow));
        window = (SeasonPassWindow)game.Window!;
        game.Click(Cell(window, SeasonPassType.Vip, 3));
        game.Agree();
        // The golden row is owned by itself: buying it does not make the other paid row count as
        // owned. The diamonds started at zero.
        Assert.Equal((5, true, false), (game.Diamonds, Pass.UserData.Owns(SeasonPassType.Vip), Pass.UserData.Owns(SeasonPassType.Premium)));
        // Scrolls to the far end of the track, so that the picture shows the last rewards.
        window.Rewards.Share = new(1, 1);
        game.PictureOfProducts("season-window-golden");

        // Sparkles that are hidden still exist, with an alpha of zero, so the alpha decides and
        // not their presence.
        bool Sparkle() => window.Object.FindAllBelow<Sparkles>().Any(sparkles => sparkles.Alpha > 0);
    }

    [Fact]
    public void The_quiz_leads_to_the_animal_that_it_asks_about()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        // With this one question in the table, the test knows which animal is asked about. It is
        // served before the start, and its columns are separated by tabs.
        game.Serve("tables/quiz.tsv", """
            id	animal	animal_visible	question_en	question_de	answers_en	answers_de	correct_en	correct_de
            question_01	animal_squirrel	0	What?	Was wird aus vergessenen Nüssen?	A ; B ; C	Steine ; Nester ; Nichts	D	Bäume
            """u8);
        game.Start(player => InSeason(player, xp: 320));
        game.OpenSeason();
        game.PictureOfProducts("season-window-german");
        game.Click("Federshop");
        game.SeeWindow(nameof(SeasonPassShopWindow));
        game.PictureOfProducts("season-shop-german");
        game.CloseWindow();
        game.SeeWindow(nameof(SeasonPassWindow));
        game.Click("Tierquiz");
        game.Click("Frag mich!");
        game.Run(0.5);
        game.Click(game.Host.World.Find<SeasonPassQuizWindow>()!.Options[0]);
        game.Click("Antworten");
        game.PictureOfProducts("season-quiz-german");
        // The info button of the answered question leads out of the season and into the shop.
        game.Click("InfoButton");
        game.SeeWindow(nameof(ShopWindow));
    }

    [Fact]
    public void A_task_of_the_season_brings_the_player_to_the_next_reward()
    {
        // One answered question is enough to finish this task. The row has to be there before the
        // game starts.
        game.AddRows("tasks", string.Join(
            '\t', "season_task_try", "seasonpass", "eventmanager", 22, "", 10080, "SeasonPassQuestionsAnsweredCondition", "",
            "GrantSeasonPassXpAction amount=80", "A try", "Ein Versuch", "Answer a question.", "Beantworte eine Frage.", "Well!", "Na also!"));
        game.Start(player => InSeason(player, xp: 10));
        game.Until(() => game.Service<ITaskManager>().GetTasks().Any(), "there are tasks");
        game.OpenSeason();
        game.Click("Animal quiz");
        game.Click("Ask me!");
        game.Run(0.5);
        game.AnswerQuestion(right: true);
        game.Run(0.5);
        game.CloseWindow();
        // While the quiz is open the popup of the task is held back, so it is waited for only
        // after the window has been closed.
        game.Until(() => game.CanClick("Great!"), "the reward comes when he has closed the quiz");
        game.Picture("season-task-done");
        game.Click("Great!");
        game.Run(0.5);
        // The 10 XP he had, 10 for the answer and 80 for the task make 100, which is enough for
        // level 2.
        Assert.Equal((2, 100L), (Pass.UserData.CurrentLevel, Pass.UserData.SeasonPassXp));
        // The answer to the popup opens the track by itself; the test has not clicked on the
        // season's button here.
        game.SeeWindow(nameof(SeasonPassWindow));
        game.Click(Cell((SeasonPassWindow)game.Window!, SeasonPassType.Standard, 2));
        game.Agree();

        game.Restart();
        Assert.Equal([new(SeasonPassType.Standard, 2)], Pass.UserData.RewardsClaimed);
    }

    [Fact]
    public void A_season_that_is_switched_off_stays_out_of_sight()
    {
        // Set before the start. The player has the feature and XP in the season, so only the
        // constant can keep the button away.
        game.SetConstant("disable_season_pass", 1);
        game.NeedNotAgree("the player keeps what he has in it", "season");
        game.Start(player => InSeason(player, xp: 320));
        Assert.Null(game.Host.World.Find<SeasonPassWidget>());
        // Unlocking the feature while the game runs would normally bring up the button; the
        // constant must win here too.
        game.Service<IUnlockManager>().UnlockFeature(UnlockableFeature.SeasonPass);
        game.Run(0.5);
        Assert.Null(game.Host.World.Find<SeasonPassWidget>());
    }

    [Fact]
    public void Feathers_are_had_for_diamonds_and_buy_what_the_shop_has()
    {
        game.Start(player => InSeason(player, xp: 0).Diamonds(45));
        game.Until(() => PublisherServices.GetService<VevAravivaZazozed>().IsAvailable, "the store is open");
        var track = game.OpenSeason();
        game.Picture("season-first-level");
        Assert.Equal((true, true), (track.PremiumBuyButton.Interactable, track.VipBuyButton.Interactable));
        game.Click("Feather shop");
        game.SeeWindow(nameof(SeasonPassShopWindow));
        game.PictureOfProducts("season-shop");
        // He has no feathers yet, so the click on a price of 40 leads to the offer to get some.
        game.Click("40");
        game.Answer("Get feathers");
        game.Run(0.5);
        game.Picture("season-feathers");
        game.Click("30");
        game.Answer("Yes");
        // The feathers cost 30 of his 45 diamonds, which leaves 15, and bring 220.
        Assert.Equal((15, 220), (game.Diamonds, game.Balance(Currency.Season_pass)));

        game.Click("40");
        var popup = game.Popup<BuySeasonPassShopItemNotification>();
        // Three at 40 feathers cost 120, so 220 become 100.
        popup.AmountPager.CurrentAmount = 3;
        game.PictureOfProducts("season-shop-amount");
        game.Answer("Buy");
        game.Agree();
        Assert.Equal(100, game.Balance(Currency.Season_pass));
        game.CloseWindow();
        game.SeeWindow(nameof(SeasonPassWindow));
    }

    [Fact]
    public void Who_has_no_place_for_something_yet_is_told_before_he_pays_with_his_feathers()
    {
        game.Start(player => InSeason(player, xp: 0).Balance(Currency.Season_pass, 500));
        game.OpenSeason();
        game.Click("Feather shop");
        game.SeeWindow(nameof(SeasonPassShopWindow));
        // Single makes the test fail if the season's shop has no such floor, or more than one.
        var stardust = Pass.SeasonPassTemplate!.ShopProducts.SeasonsAll!.Single(floor => floor.ID.Contains("_nocta_"));
        game.Host.World.Find<SeasonPassShopWindow>()!.SelectItem(stardust);
        game.Run(1);
        game.Picture("season-shop-no-place");
        // The question comes before the popup with the purchase, so he can still turn back before
        // a feather is spent.
        Assert.True(game.Shows("Already now?"));
        game.Answer("Yes");
        game.Popup<BuySeasonPassShopItemNotification>();
        game.Answer("Buy");
        Assert.Equal(500 - stardust.Price, game.Balance(Currency.Season_pass));
    }

    [Fact]
    public void A_season_ends_while_he_plays_and_the_next_one_begins_clean()
    {
        game.Start(player => InSeason(player, xp: 160).Diamonds(0).With<Season>(season => season.Tiers.Add(SeasonPassType.Premium)));
        var window = game.OpenSeason();
        game.Click(Cell(window, SeasonPassType.Premium, 1));
        // The paid reward is taken while the season runs, so it must not come once more among the
        // leftovers at its end.
        Assert.Equal(3, game.Diamonds);
        game.Pass(TimeSpan.FromDays(30));
        game.Answer("Great!");
        Assert.Equal(Next, Pass.GetSeasonPassID());
        AssertClean();
        // Noted after the leftover rewards have been paid out. The restart and ten more seconds
        // must not pay them a second time.
        var (coins, fuel) = (game.Coins, game.Fuel);

        game.Restart();
        game.Run(10);
        Assert.Equal((3, coins, fuel), (game.Diamonds, game.Coins, game.Fuel));
        AssertClean();
        Assert.Equal(1, game.OpenSeason().ProgressBarOuter.MaxAmount / 29);
    }

    /// <summary>
    /// Holds for a season that has just begun: first level, no XP, nothing claimed. The paid row of
    /// the last season is not carried over, as it has to be bought for each one.
    /// </summary>
    private void AssertClean()
    {
        var data = Pass.UserData;
        Assert.Equal((1, 0L, 0), (data.CurrentLevel, data.SeasonPassXp, data.RewardsClaimed.Count));
        Assert.False(data.Owns(SeasonPassType.Premium));
    }

    /// <summary>
    /// Writes the season into the player's data before the start, so the XP is there without having
    /// been earned. Further settings can be chained to the result.
    /// </summary>
    private static PreparedPlayer InSeason(PreparedPlayer player, long xp) => player.Level(22).Features("seasonpass").With<Season>(season =>
        (season.Id, season.Xp) = (Now, xp));

    /// <summary>
    /// Levels count from 1 and the cells from 0, so level 3 is the cell at index 2. The element
    /// belongs to the given window, which has to be the one that is open now.
    /// </summary>
    private static Engine.Canvas.Element Cell(SeasonPassWindow window, SeasonPassType tier, int level) => window.Tiers
        .Single(row => row.Tier == tier).Object.FindAllBelow<SeasonPassRewardViewModel>().ElementAt(level - 1).Border;
}
