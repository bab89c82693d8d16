/*
 * Plays the minigames in a friend's park with the hands from MinigameHands and compares the jobs
 * done with the figures still standing there. Play travels to the friend and starts a game in the
 * callback of the journey; FindInReach, Take and Bring then do single jobs, and Finish has the
 * rest done at once and clears up. The test class is itself the host that a game is started with.
 * The fields minigame and progress are shared by these helpers, so a game has to be stored and
 * subscribed to before Finish is called.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Games.Minigames.Balloon;
using Halvorn.Fennic.Games.Minigames.CatchAnimals;
using Halvorn.Fennic.Games.Minigames.FeedAnimals;
using Halvorn.Fennic.Games.Minigames.HuntCrows;
using Halvorn.Fennic.Games.Minigames.PetAnimals;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Server.Features.Neighbours;

namespace Halvorn.Tests.Play.Minigames;

/// <summary>The little games in a friend's park, one by one.</summary>
public sealed class MinigameTests : PlayTest, IMinigameHost
{
    /// <summary>
    /// What the game reported with each job: false while others are open, true for the last one.
    /// </summary>
    private readonly List<bool> progress = [];
    private IMinigame minigame = null!;

    /// <summary>
    /// Agrees at once, without asking the player, so that one click on the button in Finish is
    /// enough.
    /// </summary>
    void IMinigameHost.Accelerate(Action onAccelerateConfirmed) => onAccelerateConfirmed();

    [Fact]
    public void Crows_lose_feathers_at_two_taps_and_fly_away_at_the_third()
    {
        Play<HuntCrowsGame>();
        Assert.Equal(5, minigame.TotalJobs);
        game.Click("FindNextButton");
        game.Run(2);
        game.Picture("minigame-crows");
        var crow = game.Waiting<CrowModule>()[^1];
        game.Click(crow);
        game.Click(crow);
        game.Run(0.1);
        game.Picture("minigame-crow-frightened");
        Assert.Equal(0, minigame.JobsDone);
        game.Click(crow);
        game.Run(0.4);
        game.Picture("minigame-crow-gone");
        // One of the five crows is gone from the job list, the entities and the stage alike, which
        // leaves 4 figures.
        Assert.Equal((1, true, 4), (minigame.JobsDone, crow.Disposed, Shown("minigame_crow")));
        Finish();
    }

    [Fact]
    public void A_crying_child_gets_a_balloon_and_any_other_flies_away()
    {
        Play<BalloonGame>();
        Assert.Equal(5, minigame.TotalJobs);
        game.Click("FindNextButton");
        game.Run(2);
        game.Picture("minigame-balloons");
        var children = game.Waiting<VisitorBalloonModule>();
        var child = children[^1];
        // Of three places the one whose nearest child is farthest away, so that the balloon let go
        // there reaches nobody.
        var lonely = new Vector2[] { new(380, 360), new(900, 360), new(640, 560) }
            .MaxBy(place => children.Min(other => Vector2.Distance(game.PixelOf(other), place)));
        game.Bring<BalloonProvider>(() => lonely);
        game.Run(0.3);
        game.Picture("minigame-balloon-lost");
        Assert.Equal(0, minigame.JobsDone);

        // The way from the child to the wish pinned above it. The child moves on meanwhile, so the
        // offset is kept and added to where it is when the balloon is let go.
        var wish = game.SpotOn(TestGame.PinOf(child)!.Object.Find<Element>()!)!.Value - game.PixelOf(child);
        var tool = game.Take<BalloonProvider>();
        for (var step = 1; step <= 10; step++) game.Player.Point(Vector2.Lerp(tool, game.PixelOf(child), step / 10f));
        game.Picture("minigame-balloon-held");
        game.Player.Up(game.PixelOf(child) + wish);
        game.Run(1);
        game.Picture("minigame-balloon-given");
        Assert.Equal(1, minigame.JobsDone);
        // A child that has its balloon takes no second one: the count stays at 1.
        game.Bring<BalloonProvider>(() => game.PixelOf(child));
        Assert.Equal(1, minigame.JobsDone);
        Finish();
        Assert.True(child.Disposed);
    }

    [Fact]
    public void One_sweep_of_the_net_catches_all_runaways_on_its_way()
    {
        Play<CatchAnimalsGame>();
        Assert.Equal(10, minigame.TotalJobs);
        game.Click("FindNextButton");
        game.Run(2);
        game.Picture("minigame-runaways");
        // The pattern with var always matches and merely gives the middle of the screen a name.
        // Runaways within 300 pixels of it are near enough for one sweep.
        var seen = game.Waiting<AnimalCatchModule>().Where(animal => new Vector2(640, 360) is var middle
            && Vector2.Distance(game.PixelOf(animal), middle) < 300).ToList();
        var hand = game.Take<AnimalCatcher>();
        // The filter is evaluated as the loop goes along, so an animal caught on the way to
        // another is passed over when its turn comes.
        foreach (var animal in seen.Where(static animal => !animal.Disposed))
            for (var step = 1; step <= 4 && !animal.Disposed; step++) game.Player.Point(hand = Vector2.Lerp(hand, game.PixelOf(animal), step / 4f));
        game.Picture("minigame-runaways-caught");
        game.Player.Up(hand);
        Assert.NotEmpty(seen);
        Assert.All(seen, static animal => Assert.True(animal.Disposed));
        // More may be caught than were aimed at, since others can run into the net.
        Assert.True(minigame.JobsDone >= seen.Count);
        Assert.Equal(minigame.TotalJobs - minigame.JobsDone, Shown("minigame_"));
        Finish();
        Assert.Equal(0, Shown("minigame_"));
    }

    [Fact]
    public void A_sad_animal_is_petted_and_a_hungry_one_takes_food_from_the_hand_or_at_a_tap()
    {
        Play<PetAnimalsGame>();
        game.Click("FindNextButton");
        game.Run(2);
        game.Picture("minigame-petting");
        game.Hold(FindInReach<AnimalPetModule>(), 1.5);
        game.Run(1);
        Assert.Equal((1, 4), (minigame.JobsDone, game.Waiting<AnimalPetModule>().Count));
        Finish();

        // Built by hand instead of through Play, which would start the game anew. It takes the
        // place of the first one in the field, so that Finish works on it.
        minigame = ServiceLocator.BuildInstance<FeedFriendAnimalsGame>();
        minigame.OnProgressChanged += progress.Add;
        minigame.Start(this);
        game.Click("FindNextButton");
        game.Run(2);
        game.Picture("minigame-feeding");
        var hungry = game.Waiting<FeedFriendAnimalModule>()[^1];
        // It may walk on just then.
        for (var tries = 0; tries < 4 && game.Waiting<FeedFriendAnimalModule>().Contains(hungry); tries++)
        {
            game.Bring<AnimalFeeder>(() => game.PixelOf(hungry));
            game.Run(0.5);
        }
        // Whoever stands in the way of the hand gets something as well.
        var fed = minigame.JobsDone;
        Assert.DoesNotContain(hungry, game.Waiting<FeedFriendAnimalModule>());
        Assert.Equal(5, fed + game.Waiting<FeedFriendAnimalModule>().Count);
        // A tap may miss an animal that walks, so it is tried up to four times, but stops with the
        // first that counts.
        for (var tries = 0; tries < 4 && minigame.JobsDone == fed; tries++) game.Click(FindInReach<FeedFriendAnimalModule>());
        Assert.Equal(fed + 1, minigame.JobsDone);
        Finish();
    }

    /// <summary>The panel leads from one to the next. Some stand behind the furniture, until one looks from elsewhere.</summary>
    private GameEntity FindInReach<T>() where T : class
    {
        GameEntity? found = null;
        for (var tries = 0; tries < 10 && found is null; tries++)
        {
            game.Click("FindNextButton");
            game.Run(2);
            found = game.Waiting<T>().Find(game.CanClick);
            // Nobody could be clicked from here. Dragging with the right button changes the view
            // before the panel leads on to the next one.
            if (found is null) game.Player.Drag(new(500, 360), new(700, 360), button: PointerButton.Right);
        }
        return found!;
    }

    private void Play<T>(string friend = "Tilda") where T : class, IMinigame
    {
        game.Start();
        game.Service<IMessageBus>().Publish(new SwitchToOtherUserParkMessage(this, Neighbourhood.IdOf(friend), InstanceType.Friend, () =>
        {
            minigame = ServiceLocator.BuildInstance<T>();
            Assert.True(minigame.ValidateConditions());
            // Subscribed before the start, so that no report is missed.
            minigame.OnProgressChanged += progress.Add;
            minigame.Start(this);
        }));
        // The callback above runs on the way there; until then minigame is not set.
        game.Arrive();
        game.Run(1);
    }

    /// <summary>How many figures of the game stand in the park for the player to see.</summary>
    private int Shown(string name) =>
        game.Host.World.FindAll<GameEntityComponent>().Count(figure => figure.Object.Name.StartsWith(name, StringComparison.Ordinal));

    /// <summary>Has all open jobs done at once. Each of them counts, and only the last one is the end.</summary>
    private void Finish()
    {
        // Taken before the click, which changes JobsDone. With 4 open jobs the reports must be
        // false, false, false, true. At least one has to be open, as Repeat refuses a negative
        // count.
        var open = minigame.TotalJobs - minigame.JobsDone;
        progress.Clear();
        game.Click("AccelerateButton");
        Assert.Equal([.. Enumerable.Repeat(false, open - 1), true], progress);
        game.Run(1);
        // The button to speed up goes with the last job, while the one that leads to the next
        // stays until Cleanup.
        Assert.False(game.Shows("AccelerateButton"));
        minigame.Cleanup();
        Assert.False(game.Shows("FindNextButton"));
    }
}
