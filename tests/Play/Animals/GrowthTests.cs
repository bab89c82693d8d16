/*
 * Follows babies until they grow up, by waiting or for diamonds, and checks rewards, prices and
 * the popup that asks about them. Time is moved on with Pass, after which the babies gather in the
 * static queue that Waiting reads. Payments are made either directly through the payment manager
 * or by clicks in the animal's menu. Rabbits and Waiting are evaluated anew at each use, so they
 * stay valid after a restart or after a baby has left.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Play.Animals;

public sealed class GrowthTests : PlayTest
{
    private const string Rabbit = "animal_rabbit";

    /// <summary>
    /// Builds a new list at each use in the order in which the game yields its things, and the
    /// tests rely on this order when they take Rabbits[0].
    /// </summary>
    private List<AnimalDataProvider> Rabbits => [.. game.Things(Rabbit).Select(rabbit => rabbit.GetModule<AnimalDataProvider>()!)];
    private static IReadOnlyList<AnimalDataProvider> Waiting => AnimalQueue<AnimalGrownNotification>.Current.QueuedAnimals;

    [Fact]
    public void Babies_of_age_share_a_popup_although_the_first_has_left_and_bring_their_reward_once()
    {
        game.Start(player => player.Level(10).Baby(Rabbit, 29, 42, 60).Baby(Rabbit, 31, 42, 60).Baby(Rabbit, 31, 44, 60));
        game.Pass(TimeSpan.FromMinutes(1));
        // All three must be in the queue before the first is removed, otherwise the test wouldn't
        // cover a queue whose first animal has gone.
        game.Until(() => Waiting.Count == 3, "the babies to come of age");
        Waiting[0].CommitEntityRemoval(duplicateRemoval: false);
        var (xp, popularity) = (game.Xp, game.Popularity);

        game.Popup<AnimalGrownNotification>();
        game.Click("All grow up");
        game.Run(3);
        Assert.Equal(["male", "male"], game.Things(Rabbit).Select(rabbit => rabbit.Renderer.State));
        // Two rabbits are left, and each counts 9 instead of 4 once grown, so popularity rises by
        // 2 * 5 = 10.
        Assert.Equal(popularity + 2 * (9 - 4), game.Popularity);
        game.Restart();
        game.Run(7);
        // The two bring 2 * (9 + 10) = 38 experience in all. The seven seconds after the restart
        // give a second reward or a new entry in the queue time to show up.
        Assert.Equal((xp + 2 * (9 + 10), 0), (game.Xp, Waiting.Count));
    }

    [Fact]
    public void Diamonds_keep_babies_small_for_more_each_time_or_let_one_grow_up_now()
    {
        game.Start(player => player.Level(10).Diamonds(20).Features("skipbabytime", "extendbabytime")
            .Baby(Rabbit, 29, 42, 600).Baby(Rabbit, 32, 45, 600));
        var payments = game.Service<IPaymentManager>();
        Assert.True(payments.ExecuteRequest(new ExtendBabyTimeRequest(Rabbits[0])));
        Assert.True(payments.ExecuteRequest(new ExtendMultipleBabyTimeRequest(Rabbits)));
        game.Agree();
        // The first request costs 2. In the second the same rabbit costs 4, as it is extended
        // again, and the other 2, so 20 - 2 - 6 = 12 are left.
        Assert.Equal(20 - 2 - (4 + 2), game.Balance(Currency.Premium));
        // Both now have a full day of 86400 seconds before them, less up to ten that the test
        // itself may take.
        Assert.All(Rabbits, rabbit => Assert.InRange(rabbit.Data.AdultTime!.GetRemainingSeconds(), 86390, 86400));

        game.LookAt(Rabbits[0].Owner.Spatial.Cell.X, Rabbits[0].Owner.Spatial.Cell.Y);
        game.Click(Rabbits[0].Owner);
        game.Click("icon_fast_forward");
        game.Answer("Yes");
        var popup = game.Popup<AnimalGrownNotification>();
        // A baby whose growing up was paid for can't be kept small in this popup, and being alone
        // it needs no tooltip.
        Assert.Equal((false, ""), (((AnimalGrownNotificationData)popup.GetData()!).ShowExtendTimeOption, popup.ToolTipTrigger.Text));
        game.Click("Grow up");
        game.Run(3);
        game.Restart();
        // Growing up at once took 4 of the 12 diamonds. A rabbit without AdultTime is grown, and
        // only one may be.
        Assert.Equal((8, 1), (game.Balance(Currency.Premium), Rabbits.Count(rabbit => rabbit.Data.AdultTime is null)));
    }

    [Fact]
    public void Who_pays_for_one_baby_to_grow_up_can_still_keep_another_small_that_has_come_of_age_meanwhile()
    {
        // Only the second rabbit comes of age within the minute that passes below. The first has
        // 600 seconds and grows up by payment.
        game.Start(player => player.Level(10).Diamonds(20).Features("skipbabytime", "extendbabytime")
            .Baby(Rabbit, 29, 42, 600).Baby(Rabbit, 32, 45, 60));
        game.Click(Rabbits[0].Owner);
        game.Click("icon_fast_forward");
        // The question stays open while time passes, so the other rabbit comes of age behind it
        // and has to wait in the queue.
        game.Popup<StandardNotification>();
        game.Pass(TimeSpan.FromMinutes(1));
        game.Until(() => Waiting.Count == 1, "the other one to come of age");
        game.Answer("Yes");
        Assert.Equal(2, game.Popup<AnimalGrownNotification>().DisplayedAnimals.Count());
        game.Click("Keep small");
        game.Answer("Yes");
        // "Keep small" took the rabbit that had come of age by itself, so the one that was paid
        // for is left to grow up.
        Assert.Equal([Rabbits[0]], game.Popup<AnimalGrownNotification>().DisplayedAnimals);
        game.Click("Grow up");
        game.Run(3);
        // False stands for the first rabbit, which is grown, true for the second, which has a time
        // ahead of it again.
        Assert.Equal([false, true], Rabbits.Select(static rabbit => rabbit.Data.AdultTime is not null));
    }
}
