/*
 * Plays guild contests from sign-up to prize in the running game, by clicking through windows and
 * popups and checking what the player then holds and reads. The inherited game object gives access
 * to client and server, so a test can change one side while the other still believes the old
 * state. SignUp starts the player and ends in the contest window, Choose goes from there to the
 * question about the price, and ChooseToGive runs both. What must hold from the start, such as a
 * detoured connection, therefore has to be set before these helpers are called.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;
using Halvorn.Tests.Play.PushNotifications;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using Microsoft.Extensions.DependencyInjection;
using GuildsOfServer = Halvorn.Fennic.Server.Features.Guilds.Guilds;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player signs his guild up for a contest, gives animals, and has his prize when he comes back after its end.</summary>
public sealed class ContestTests : PlayTest
{
    /// <summary>
    /// Asked for anew at each use, so a test that quits and starts again doesn't hold on to a
    /// manager from the earlier session.
    /// </summary>
    private IGuildContestManager Contests => game.Guilds.GetContestManager();

    [Fact]
    public void Own_and_bought_animals_win_a_prize_for_whoever_comes_back_later()
    {
        // Set before the start, because the date checked further down depends on it: an end
        // between 23:00 and 24:00 UTC in winter is already the next day in Berlin.
        game.Zone = "Europe/Berlin";
        game.Start(player => player.Level(20).Coins(10_000).Stock("animal_rabbit", 80).Stock("animal_goat", 80).Stock("animal_squirrel", 80)
            .Stock("animal_alpaca", 80).InGuild(days: 3));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        Contests.ShowWindow();
        game.SeeWindow(nameof(GuildContestWindow));
        game.Picture("guild-contest-none");
        game.Click("See all contests");
        game.SeeWindow(nameof(GuildContestParticipationWindow));
        game.Picture("guild-contests");
        game.Click("Sign up");
        game.Popup<GuildContestParticipationInfoNotification>();
        game.Picture("guild-contest-info");
        game.Click("ParticipateButton");
        game.Answer("OK");
        game.SeeWindow(nameof(GuildContestWindow));
        game.Picture("guild-contest");

        // Two buttons bear this name. The first click opens the popup, and waiting for the popup
        // makes sure that the second click meets the button inside it.
        game.Click("DonateButton");
        game.Popup<GuildContestDonationNotification>();
        // Hidden pagers are left out, so that the indexes 0 and 1 mean the two he sees.
        var pagers = game.Host.World.FindAll<AmountPager>().Where(pager => pager.Object.Active).ToList();
        pagers[0].CurrentAmount = 2;
        pagers[1].SetToMax();
        game.Picture("guild-contest-donation");
        game.Click("DonateButton");
        game.Picture("guild-contest-question");
        game.Answer("Yes");
        game.Until(() => game.Shows("Well done!"), "the guild thanks him");
        game.Picture("guild-contest-thanks");
        game.Answer("OK");
        game.Answer("Great!");
        game.Click("All guilds");
        game.Popup<GuildContestGlobalRankingNotification>();
        game.Run(1);
        game.Picture("guild-contest-ranking");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Click("Our members");
        game.Popup<GuildContestGuildRankingNotification>();
        game.Run(1);
        game.Picture("guild-contest-members");
        // 82 is the 2 from the first pager plus a maximum of 80 from the second, which is as many
        // as he was given of a species.
        Assert.True(game.Shows("82"), "What he has given doesn't count yet.");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Click("Prizes");
        game.Popup<GuildContestRewardsInfoNotification>();
        game.Run(1);
        game.Picture("guild-contest-prizes");

        // He quits before the clock moves, so the contest ends while he is away and the next start
        // has to bring him the news. Starting without a setup goes on with the same player.
        game.Quit();
        game.Pass(TimeSpan.FromDays(5));
        game.Start();
        game.Until(() => TestGame.FrontPopup is GuildContestRewardsNotification, "he is told what he has won", 200);
        game.Picture("guild-contest-won");
        game.Answer("Redeem");
        Assert.Equal(6, game.Held("animal_panda_part"));

        LookAtPastContests();
        game.Picture("past-contests");
        // The date is written with no-break spaces; with plain ones the text would not be found.
        Assert.True(game.Shows("5\u00A0Mar\u00A02026"), "It was past midnight where he lives.");
        game.Click("MemberScoreButton");
        game.Popup<GuildContestGuildRankingNotification>();
        game.Run(1);
        game.Picture("past-contest-members");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        game.Run(1);

        // A visit to a neighbour and the way back change the park under the window. The second
        // look must show the same date as the first.
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Arrive();
        game.Go("park_main");
        LookAtPastContests();
        Assert.True(game.Shows("5\u00A0Mar\u00A02026"), "After a journey, the window doesn't show what it has shown before.");

        void LookAtPastContests()
        {
            game.Service<IMessageBus>().Publish(new Fennic.Ui.Windows.Navigate(this, typeof(PastContestsWindow)));
            game.SeeWindow(nameof(PastContestsWindow));
            game.Run(1);
        }
    }

    /// <summary>
    /// Both cases stop at the open question and then change the world behind it. With false, three
    /// days end the contest, and coins and animals stay as they were. With true, only the server
    /// knows that he has left, and the gift still goes through: of 36 animals 34 remain, and the
    /// two others are paid for in coins.
    /// </summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Who_is_asked_until_the_contest_is_over_keeps_all_and_who_is_thrown_out_meanwhile_has_given(bool thrownOut)
    {
        ChooseToGive();
        // Counted while the question is open, before anything is paid or given.
        var (coins, animals) = (game.Coins, Animals());

        if (thrownOut)
            game.OnServer(player =>
            {
                game.Server.Services.GetRequiredService<GuildsOfServer>().Leave(player);
                return true;
            });
        else game.Pass(TimeSpan.FromDays(3));
        // The game looks at the clock once a second.
        game.Run(1);
        game.Answer("Yes");
        game.Until(() => game.Shows(thrownOut ? "Well done!" : "Too late"), "he is told");
        game.Picture(thrownOut ? "guild-contest-thrown-out" : "guild-contest-late");
        game.Answer("OK");
        Assert.Equal((thrownOut, animals - (thrownOut ? 2 : 0)), (game.Coins < coins, Animals()));
        if (thrownOut) game.Until(() => game.Guilds.Guild is null, "he hears of it", 65);

        // Sums up the four species he was given, so the test need not know which one the contest
        // wants.
        int Animals() => new[] { "rabbit", "goat", "squirrel", "alpaca" }.Sum(species => game.Held($"animal_{species}"));
    }

    /// <summary>
    /// Here the client hears that he has left while the answer to his gift is held back. The detour
    /// comes before ChooseToGive, since that starts the game.
    /// </summary>
    [Fact]
    public void Who_is_thrown_out_while_his_gift_is_on_its_way_is_thanked_all_the_same()
    {
        var connection = game.Detour();
        ChooseToGive();
        // Patience and fault are changed only now, so that sign-up and choice run over a
        // connection that works as usual. Only donateToContest is late.
        game.Player.Patience = 0.2;
        (connection.Wrong, connection.To) = (BadConnection.Fault.Late, "donateToContest");
        game.Answer("Yes");
        game.Run(1);
        game.Guilds.OnUserLeftGuild();
        connection.Release();
        game.Answer("OK");
        game.Until(() => game.Shows("Well done!"), "the guild thanks him");
    }

    /// <summary>
    /// The question is opened before the sale and answered during it, so the price must be taken at
    /// the answer and not from the time of asking.
    /// </summary>
    [Fact]
    public void Who_is_asked_until_a_sale_has_begun_pays_the_new_price()
    {
        game.Events = true;
        game.StartServer();
        // Minus 0.1 hours is six minutes before the sale, the same six that pass once the question
        // is open.
        game.PassUntil("19_08_me_animals", hours: -0.1);
        ChooseToGive();
        // The question is remembered, because other popups may come to lie on top of it while time
        // passes.
        var (coins, asked) = (game.Coins, TestGame.FrontPopup);
        game.Pass(TimeSpan.FromMinutes(6));
        game.Until(() => game.CurrentEvents.IsEventActive("19_08_me_animals"), "the sale has begun", 70);
        game.Pass(TimeSpan.FromMinutes(11));
        // Gives such popups time to appear. The loop then closes them one by one until the
        // question is in front again, as Yes would otherwise go to the wrong one.
        game.Run(1);
        while (TestGame.FrontPopup is { } other && other != asked) other.Close();
        game.Answer("Yes");
        game.Until(() => game.Shows("Well done!"), "he is told");
        // Only the two bought animals cost coins: 2 times 236 makes 472.
        Assert.Equal(2 * 236, coins - game.Coins);
    }

    [Fact]
    public void Member_reads_why_he_cannot_sign_up_and_how_others_are_doing()
    {
        (game.Language, game.Size) = ("DE", (1024, 600));
        game.Start(player => player.Level(20).InGuild(GuildMemberRole.Member));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        Contests.ShowOverviewWindow();
        game.SeeWindow(nameof(GuildContestParticipationWindow));
        game.Run(1);
        Assert.False(game.Shows("ParticipateButton"));
        game.Picture("guild-contests-member");
        // A plain member has no button for signing up, so the way into the details leads over the
        // title of the card.
        game.Click(game.Host.World.FindAll<GuildContestParticipationViewModel>().First(card => card.Object.Active).Title);
        game.Popup<GuildContestParticipationInfoNotification>();
        game.Picture("guild-contest-info-member");
        game.Click("Alle Gilden");
        var ranking = game.Popup<GuildContestGlobalRankingNotification>();
        game.Run(1);
        game.Picture("guild-contest-ranking-german");
        // His guild takes no part, so there is no own rank to jump to.
        Assert.False(ranking.OwnRankButton.Interactable);

        // The button would lead to nothing; whoever gets there all the same is told, and comes back.
        ranking.ShowOwnRank();
        game.Run(1);
        game.Picture("guild-contest-no-entry");
        game.Answer("OK");
        game.Popup<GuildContestGlobalRankingNotification>();
    }

    [Fact]
    public void A_guild_that_has_given_nothing_has_no_place_and_wins_nothing()
    {
        SignUp();
        game.Click("Prizes");
        game.Popup<GuildContestRewardsInfoNotification>();
        game.Until(() => game.Shows("No place yet"), "he reads it");
        game.Picture("guild-contest-no-place");

        // As soon as it has given something, it has one.
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        // Choose alone, for ChooseToGive would start the game and sign up a second time.
        Choose();
        game.Answer("Yes");
        game.Answer("OK");
        game.Click("Prizes");
        var prizes = game.Popup<GuildContestRewardsInfoNotification>();
        // The capital letter and the space after it matter: "No place yet" doesn't begin with
        // "Place ", so only a real rank ends the wait.
        game.Until(() => prizes.RankText.Content.StartsWith("Place ", StringComparison.Ordinal), "he reads the place", 3);
    }

    /// <summary>
    /// The contests are looked at before the level rises, so the client already has a list for
    /// level 25. Signing up afterwards works only with contests that suit the new level.
    /// </summary>
    [Fact]
    public void A_new_level_brings_its_own_contests()
    {
        game.Start(player => player.Level(25).InGuild(days: 3));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        Contests.ShowOverviewWindow();
        game.Until(() => game.CanClick("Sign up"), "he sees them");
        game.Player.Press(Halvorn.Engine.Input.Key.Escape);
        // Grants the difference of 17,500 points, enough for the level-up popup awaited next.
        new GrantFreeXpCommand(143_200 - 125_700).Execute();
        game.Popup<LevelUpNotification>();
        game.Answer("OK");
        Contests.ShowOverviewWindow();
        game.Click("Sign up");
        game.Popup<GuildContestParticipationInfoNotification>();
        game.Click("ParticipateButton");
        game.Until(() => game.Shows("You are in!"), "he has signed up");
    }

    [Fact]
    public void The_guild_that_has_just_signed_up_is_counted_among_the_others()
    {
        SignUp();
        Contests.ShowOverviewWindow();
        game.SeeWindow(nameof(GuildContestParticipationWindow));
        game.Run(1);
        var own = (AnimalContest)Contests.ActiveGuildContests![0];
        // The card is found by the animal it asks for. Single makes the test fail if two cards ask
        // for the same one.
        var card = game.Host.World.FindAll<GuildContestParticipationViewModel>().Single(card => card.ContestProduct.Product == own.Product);
        Assert.Equal($"{own.Participants}", card.ParticipantsText.Content);
    }

    [Fact]
    public void Who_has_left_his_guild_is_not_reminded_of_its_contests()
    {
        SignUp();
        game.ThrowOut();
        // Four days go beyond the three after which another test finds the contest over, so a
        // reminder of its end would fall into this time.
        Assert.DoesNotContain(game.NotesWhileAway(TimeSpan.FromDays(4)), static note => note.Contains("contest"));
    }

    [Fact]
    public void Who_looks_for_prizes_after_he_was_thrown_out_is_told_at_once()
    {
        SignUp();
        game.Prepare(static player => player.With(thrownOut => player.Feature<GuildsOfServer>().Leave(thrownOut)));
        game.Click("Prizes");
        // The limit of 3 is far below the 65 granted elsewhere for such news, so the click itself
        // has to bring it.
        game.Until(() => game.Shows("You are no longer a member of First Steps."), "he reads why", 3);
    }

    [Fact]
    public void The_card_of_the_wanted_animal_counts_patients_too_for_they_may_be_given()
    {
        SignUp();
        // Read from the window, since the test doesn't fix which species is wanted.
        var wanted = game.Host.World.Find<BaseContestViewModel>()!.ContestProduct;
        // One patient on top of the nine healthy animals from SignUp makes the ten that the
        // tooltip must show. He is added on the client only, which is why the two sides need not
        // agree at the end.
        game.Stock.AddProduct($"{wanted.Product!.Id}", 1, increaseXpCount: false, new AnimalUserProductInfo { IsRehab = true });
        game.Player.Point(wanted.Image.ToPixels(new(20)));
        game.Until(() => game.Host.World.Find<ProductToolTip>() is { CardView.CountDisplay.Value.Content: "10x" }, "it counts ten");
        game.NeedNotAgree("The server has not been told of the patient.");
    }

    /// <summary>Two of his own animals and two that he buys. The player is asked whether he pays for them.</summary>
    private void ChooseToGive()
    {
        SignUp();
        Choose();
    }

    /// <summary>
    /// Needs the contest window to be open and leaves the question unanswered, so that the caller
    /// decides what happens before the Yes.
    /// </summary>
    private void Choose()
    {
        game.Click("DonateButton");
        game.Popup<GuildContestDonationNotification>();
        // Sets each visible pager to 2, one for his own animals and one for those he buys.
        foreach (var pager in game.Host.World.FindAll<AmountPager>().Where(pager => pager.Object.Active)) pager.CurrentAmount = 2;
        game.Click("DonateButton");
        game.Popup<StandardNotification>();
    }

    /// <summary>
    /// Nine of each species and 10,000 coins are what the counts and prices in the tests build on.
    /// It ends with the contest window open, where Choose and the clicks on Prizes begin.
    /// </summary>
    private void SignUp()
    {
        game.Start(player => player.Level(20).Coins(10_000).Stock("animal_rabbit", 9).Stock("animal_goat", 9).Stock("animal_squirrel", 9)
            .Stock("animal_alpaca", 9).InGuild(days: 3));
        game.Until(() => game.Guilds.Guild is not null, "the guild is known");
        Contests.ShowOverviewWindow();
        game.Click("Sign up");
        game.Popup<GuildContestParticipationInfoNotification>();
        game.Click("ParticipateButton");
        game.Answer("OK");
        game.SeeWindow(nameof(GuildContestWindow));
    }
}
