/*
 * Follows the gifts a player finds on coming to the game: the login reward, the month's calendar
 * and presents from the support. The daily tests start with a player whose tutorial is finished,
 * answer the login reward with OK and then redeem the calendar's gift, in that order, as the
 * popups appear one after the other. Restarts and a clock moved by a day show that a gift is given
 * once and that the next day brings another.
 */
using Halvorn.Fennic.Economy.LoginRewards;
using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.News;
using Halvorn.Fennic.Server.Features.RewardCalendar;
using Halvorn.Fennic.Server.Features.Support;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.RewardCalendar;

public sealed class DailyGiftTests : PlayTest
{
    [Fact]
    public void Each_day_has_a_gift_of_the_month_and_one_for_coming_again()
    {
        game.Start(ThroughTutorial);
        game.Popup<LoginRewardNotification>();
        game.Picture("login-reward");
        game.Answer("OK");
        game.Popup<RewardCalendarNotification>();
        game.Picture("calendar");
        var coins = game.Coins;
        game.Answer("Redeem");
        // The day's gift comes to 150 + 200 = 350 coins.
        Assert.Equal(coins + 150 + 40 * 5, game.Coins);
        // Goes past the popup and asks the server directly for the day already redeemed, so the
        // refusal must come from the server itself.
        Assert.Throws<Refusal>(() => game.OnServer(player =>
        {
            var month = Calendar.CalendarData.MonthId;
            game.Server.Services.GetRequiredService<CalendarRewards>().CollectCalendarReward(player, month, day: 1, default);
            return true;
        }));
    }

    [Fact]
    public void The_next_day_brings_the_next_gift_and_nobody_gets_one_twice()
    {
        game.Start(ThroughTutorial);
        game.Answer("OK");
        game.Answer("Redeem");
        game.Restart();
        // A popup would need a moment to appear, so its absence is checked only after the game has
        // run on.
        game.Run(2);
        Assert.Null(TestGame.FrontPopup);
        Assert.Equal((1, false), (Calendar.CalendarData.Collected, Calendar.CalendarData.RewardCollectible));

        game.Quit();
        game.Pass(TimeSpan.FromDays(1));
        game.Start();
        // Taken after the start and before the answers, so that the difference is what the answers
        // bring: 10 fuel and 90 + 100 = 190 coins.
        var (fuel, coins) = (game.Fuel, game.Coins);
        game.Answer("OK");
        game.Answer("Redeem");
        Assert.Equal((fuel + 10, coins + 90 + 20 * 5), (game.Fuel, game.Coins));
    }

    [Fact]
    public void A_gift_of_the_support_waits_until_it_is_taken()
    {
        // This player has not finished the tutorial, so no daily gift gets in the way of the
        // support's popup.
        game.Start(player => player.Level(5).Diamonds(1).With<SupportGifts.Gifts>(gifts => gifts.Pending.Add(
            new(ObjectId.New(), 7, [Entry.Parse("AddProductAction product_id=product_deco_flower_daisy amount=2")], "Sorry for the trouble!"))));
        game.Popup<ExternalRewardReceivedNotification>();
        Assert.True(game.Shows("Sorry for the trouble!"));
        game.Picture("support-gift");
        game.Answer("OK");
        game.Restart();
        game.Run(2);
        // 1 diamond and the gift's 7 make 8. A gift delivered again after the restart would show
        // as a larger sum or as a popup.
        Assert.Equal((8, null), (game.Diamonds, TestGame.FrontPopup));
    }

    /// <summary>Whoever is still learning gets no gifts. The news of the day he has read.</summary>
    private void ThroughTutorial(PreparedPlayer player) => player.Level(5).With<StorySeen>(seen => seen.TutorialFinished = true)
        .With<ReadNews>(news => news.Ids = ["news_first_issue", "news_pips_code", "news_seal_harbour"]);

    private IRewardCalendarManager Calendar => game.Service<IRewardCalendarManager>();
}
