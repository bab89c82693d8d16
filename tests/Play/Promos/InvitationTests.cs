/*
 * Drives two popups from outside as a player would: the present for somebody who was invited, and
 * the question whether he likes the game. Both tests answer, let the game go on and then look at
 * TestGame.FrontPopup, since what counts is whether the popup comes back.
 */
using Halvorn.Fennic.Economy.Promos;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Integrations.Rating;
using Halvorn.Fennic.Server.Features.Triggers;
using Halvorn.Tests.Play.Triggers;

namespace Halvorn.Tests.Play.Promos;

/// <summary>Players bring others to the game.</summary>
public sealed class InvitationTests : PlayTest
{
    [Fact]
    public void Who_was_invited_is_welcomed_with_a_present()
    {
        // The trigger must be served before the start, and the cleared history keeps it from
        // counting as retired. After the restart 50 diamonds and 3 rose bushes show that it paid
        // once.
        game.ServeTriggers("invited|LevelReachedCondition|GrantReferrerRewardAction promo_reward_id=vip_paket|0||");
        game.Start(player => player.Diamonds(0).With<TriggerHistory>(history => history.Retired.Clear()));
        game.Popup<RefRewardNotification>();
        game.Picture("invited");
        game.Answer("OK");
        game.Restart();
        game.Run(2);
        Assert.Equal((50, 3, null), (game.Diamonds, game.Service<IProductManager>().GetWarehouse().GetProductCount("product_deco_bush_rose_red"),
            TestGame.FrontPopup));
    }

    [Theory]
    [InlineData("Not now", false, true)]
    [InlineData("Not now", true, false)]
    [InlineData("Yes!", false, false)]
    public void Who_likes_his_zoo_or_wants_no_questions_is_not_asked_again(string answer, bool neverAgain, bool askedAgain)
    {
        game.Start();
        game.Service<IRatingManager>().Show();
        game.Popup<RatingNotification>();
        game.Picture("rating");
        if (neverAgain) game.Click("Don't ask again");
        game.Answer(answer);
        // Only a "Yes!" brings a second popup, which must be closed before the next Show.
        if (answer == "Yes!") game.Answer("OK");
        game.Run(1);
        game.Service<IRatingManager>().Show();
        game.Run(2);
        Assert.Equal(askedAgain, TestGame.FrontPopup is RatingNotification);
    }
}
