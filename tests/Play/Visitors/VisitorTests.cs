/*
 * Watches the visitors of the park: how they walk, pay, go home, make wishes, show moods and play
 * animations, and which parks have a crowd at all. The extensions in Crowd find the guests and put
 * them in place. Watch lets the game go on in small steps and checks every guest's movement after
 * each, while Park holds a guest still for tests that need him at a certain spot. Guests have to
 * be awaited before their figures are used, since these appear only some time after the start.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Agents.Visitors.Desires;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Visitors;

public sealed class VisitorTests : PlayTest
{
    /// <summary>
    /// Runs before each test and so before its Start, which needs to know that visitors are wanted.
    /// </summary>
    public VisitorTests() => game.Visitors = true;

    private IMessageBus Bus => game.Service<IMessageBus>();
    private IVisitorManager Manager => game.Service<IVisitorManager>();

    [Fact]
    public void Visitors_stroll_on_the_paths_and_a_newcomer_pays_and_takes_the_place_of_one_who_goes_home()
    {
        game.Start(player => player.Watered());
        game.AwaitGuests();
        var first = game.Guests;
        Assert.Equal(Manager.CurrentVisitors, first.Count);
        // No two guests may share a material.
        Assert.Distinct(first.Select(guest => guest.Agent.Controller!.AAC.Object.Find<ModelRenderer>()!.Material));

        // Nobody but him pays exactly nothing.
        var paid = 0;
        using var till = Bus.Subscribe<ReachedTicketOfficeMessage>(ticket => paid += ticket.PayedTicketPrice == 0 ? 1 : 0);
        // The price of 0 marks this newcomer, so the count above tells when he has paid.
        Manager.SpawnEntranceVisitor(0, game.Thing("building_ticket_office"));
        game.Until(() => game.Guests.Count > first.Count, "a newcomer is on his way");
        var newcomer = game.Guests.Except(first).First();
        Watch(seconds: 20);
        game.Picture("visitors");
        Watch(seconds: 240, until: () => paid > 0);
        Assert.Equal(1, paid);
        Assert.InRange(Vector3.Distance(newcomer.Place, EnterParkJob.CounterOf(game.Thing("building_ticket_office"))!.WorldPos), 0, 0.6f);
        game.LookAt(44, 20);
        game.Picture("visitors-gate");
        Watch(seconds: 300, until: () => first.Any(guest => guest.Disposed) && !newcomer.Agent.ContainsJob<FindPathJob>());
        // Watch also ends quietly when its time is up, so what it waited for is checked again
        // here. The same goes for the payment above.
        Assert.Contains(first, guest => guest.Disposed);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void Visitors_say_what_they_miss_and_what_they_think_and_are_glad_when_a_wish_comes_true()
    {
        game.Start(player => player.Level(12).Watered().Stock("deco_toilet_small", 8));
        game.AwaitGuests();
        var desires = game.Service<IVisitorDesireManager>();
        game.Until(() => desires.GetAssignedDesires().Count >= 3, "they have wishes");
        var wish = desires.GetAssignedDesires().Single(desire => desire.Template.DesireType == VisitorDesireType.Toilets);
        var needy = game.Guests.Single(guest => guest.GetModule<VisitorData>() == wish.Visitor);
        var critic = game.Guests.First(guest => guest != needy);
        // All are sent out of the way first, and then the two that matter get places of their own.
        // Each call replaces the one before, so the order counts.
        foreach (var guest in game.Guests) Park(guest, 38, 17);
        Park(needy, 38, 31);
        Park(critic, 41, 37);
        game.LookAt(39, 34);
        game.Until(() => TestGame.PinOf(needy) is not null, "he thinks of it");
        critic.GetModule<VisitorMoodModule>()!.ChangeMood(MoodType.Unhappy, MoodReason.Animal);
        game.Picture("visitors-bubbles");

        game.ClickPin(critic);
        game.Until(() => game.Shows(Loca.Get("popup_mood_unhappy_animal_text")), "the mood is explained");
        game.Answer("OK");
        Bus.Show(new ShowPopupMessage(this, typeof(VisitorInfoNotification), null, new StandardNotificationData(true)));
        game.Popup<VisitorInfoNotification>();
        game.Picture("visitors-info");
        game.Click("Toilets");
        game.Until(() => game.Shows("To the shop"), "the wish is explained");
        game.Picture("visitors-wish");
        game.Answer("To the shop");
        game.Until(() => game.ShopWindow is not null, "the shop is open");
        game.Run(1);
        Assert.NotEmpty(game.Cards);
        // This would also hold for an empty shop, hence the check before it.
        Assert.All(game.Cards, card => Assert.Contains(ShopCategory.Toilet, card.Item!.Categories));
        game.Player.Press(Key.Escape);
        game.Run(1);

        // Builds no more than the 8 in stock, in two rows of four with a distance of 2, and stops
        // once the wish is fulfilled. The sixth, with built at 5, stands at 30, 30.
        for (var built = 0; built < 8 && !wish.Disposing; built++) game.Build("deco_toilet_small", 28 + built % 4 * 2, 28 + built / 4 * 2);
        game.Service<IInputManager>().StopInputMode(InputModeStop.Cancel);
        game.Until(() => needy.Agent.ContainsJob<SpecialAnimationJob>(), "he is about to cheer");
        game.Run(1);
        // No pin at all is as good as another one; only the old wish must be gone.
        Assert.NotEqual("icon_desire_toilets", TestGame.PinOf(needy)?.Config.IconName);
        Assert.IsNotType<MoodPin>(TestGame.PinOf(critic));
    }

    [Fact]
    public void Every_park_has_a_crowd_of_its_own_but_the_hospital()
    {
        string[] parks = ["park_terra", "park_zaz_ocean", "park_zaz_rehab"];
        game.Start(player => Array.ForEach(parks, park => player.Level(40).Park(park)));
        Bus.Publish(new SwitchToOtherUserParkMessage(this, game.Neighbours[0], InstanceType.Friend));
        game.Until(() => game.Service<IInstanceManager>() is { IsOwn: false, Switching: false }, "the player has arrived");
        LookAround("neighbour");
        Assert.All(game.Guests, guest => Assert.False(guest.HasModule<VisitorMoodModule>()));

        foreach (var park in (string[])["park_main", "park_terra", "park_zaz_ocean"])
        {
            game.Go(park);
            // One crowd and not two; some newcomers may have paid while the clouds parted.
            var inside = game.Guests.Count(guest => !guest.Agent.ContainsJob<EnterParkJob>());
            // A second crowd would at least double the number. With 10 visitors expected, 10 to 19
            // are accepted and 20 are not.
            Assert.InRange(inside, Manager.CurrentVisitors, 2 * Manager.CurrentVisitors - 1);
            LookAround(park);
            var counter = EnterParkJob.CounterOf(game.Thing("building_ticket_office"))!;
            var (road, office) = (game.Paths.GetNavRectContainingCell(ParkGate.Arrival), game.Paths.GetNavRectAt(counter.WorldPos));
            // Looked for directly, because the short look around doesn't wait until a newcomer has
            // come all the way from the road.
            Assert.True(new PathFinder().FindPath(road, office), $"Newcomers don't get to the ticket office of {park}.");
        }
        game.Go("park_zaz_rehab");
        Assert.Empty(game.Guests);
        game.Until(() => game.Service<Ambience>().Loop == SoundList.ATMO_REHAB, "the hospital is heard");
        game.Until(() => game.Service<IMusicManager>().GetCurrentSoundLoop() == "music_park_rehab", "it has music of its own");

        void LookAround(string park)
        {
            game.AwaitGuests();
            Watch(seconds: 20);
            Assert.All(game.Guests, guest => Assert.Equal(ParkHeights.Paths, guest.Place.Y, 0.01f));
            game.Picture($"visitors-{park}");
        }
    }

    [Fact]
    public void Animations_end_however_they_go_and_leave_the_figure_able_to_walk()
    {
        game.Start();
        game.AwaitGuests();
        var guest = game.Guests[0];
        var (agent, figure) = (guest.Agent, guest.Agent.Controller!);
        game.LookAt(38, 30);
        var begun = 0;
        // Counts the animations that begin; a change to null is an end and doesn't count. The
        // handler stays for the whole test, and Plays sets the count back each time.
        figure.AAC.Object.Find<VisitorAnimatorController>()!.AnimationChanged += (_, change) => begun += change.New is null ? 0 : 1;
        var behind = new Vector3(38, 5, 0);

        Assert.Equal(3, Plays(new LoopAnimationJob("default_give", 2)));
        Assert.Equal(0, Plays(new LoopAnimationJob("default_fly", 0)));
        Assert.Equal(0, Plays(new ChangeVisualStateJob("flying")));
        // The target lies behind the figure, which has to turn first. After 0.2 seconds it is
        // still turning, so the animation is cancelled before it has begun.
        Assert.Equal(0, Plays(new SpecialAnimationJob("default_give", lookAtTarget: behind), cancelAfter: 0.2));
        Assert.Equal(1, Plays(new SpecialAnimationJob("default_give", lookAtTarget: behind)));
        // The target is 5 high and 30 away, but the figure must turn without leaning back. A gaze
        // tilted up from the ground would give about -0.986, which is outside the tolerance.
        Assert.Equal(-1, figure.AAC.Transform.Forward.Z, 0.01f);
        game.LookAt(80, 70);
        // Out of view nothing is played, yet the job still has to come to its end.
        Assert.Equal(0, Plays(new SpecialAnimationJob("default_give")));

        // Starts each job from the same place and direction and returns how many animations began.
        // The plain job behind it keeps the guest from walking off afterwards.
        int Plays(BehaviourJob job, double? cancelAfter = null)
        {
            guest.StandAt(38, 30);
            (figure.AAC.Transform.Yaw, begun) = (0, 0);
            var over = false;
            job.OnRelease = () => over = true;
            agent.AddBehaviourJob(job);
            agent.AddBehaviourJob(new BehaviourJob());
            if (cancelAfter is { } seconds)
            {
                game.Run(seconds);
                agent.CancelCurrentJob();
            }
            game.Until(() => over, "the job is over");
            // Leaves time for an animation that begins too late, which would then be counted, and
            // for the figure to get back to the state in which it can walk.
            game.Run(2);
            Assert.True(figure.Animator.MovesObject);
            return begun;
        }
    }

    /// <summary>He stays there.</summary>
    private static void Park(GameEntity guest, float x, float z)
    {
        guest.StandAt(x, z);
        // Has to come second, since StandAt clears all jobs and would take this one away too.
        guest.Agent.AddBehaviourJob(new BehaviourJob());
    }

    /// <summary>Meanwhile nobody leaves the paths, jumps or whirls round, and everybody gets about.</summary>
    private void Watch(double seconds, Func<bool>? until = null)
    {
        const double Step = 0.2;
        var last = new Dictionary<GameEntity, (Vector3 Place, Vector3 Ahead, float Way)>();
        // The condition is asked before each step, so nothing runs if it already holds. Reaching
        // the time limit is no failure; callers check the outcome themselves.
        for (var time = 0d; time < seconds && until?.Invoke() != true; time += Step)
        {
            game.Run(Step);
            foreach (var guest in game.Guests.Where(guest => guest.Agent.Controller is not null))
            {
                var (place, ahead) = (guest.Place, guest.Agent.Controller!.AAC.Transform.Forward);
                var motion = guest.GetModule<VisitorMotionModule>()!;
                var doing = $"{guest.Agent.CurrentJob?.GetType().Name} {guest.Agent.CurrentJob?.PrintDebugInfo()}";
                Assert.True(IsOnPath(place, motion.Scale * 0.3f), $"Somebody is off the paths at {place}: {doing}");
                // A guest seen for the first time is compared with himself, so he has neither
                // moved nor turned.
                var before = last.GetValueOrDefault(guest, (place, ahead, 0));
                var way = Vector3.Distance(before.Item1, place);
                // The limit grows with the guest: for a size of 1 it is 0.35 in a step of 0.2
                // seconds, or 1.75 a second.
                Assert.True(way < motion.Size * 0.35f, $"Somebody has jumped to {place}: {doing}");
                // A dot product of -0.5 means 120 degrees, the most that anybody may turn in one
                // step.
                Assert.True(Vector3.Dot(before.Item2, ahead) > -0.5f, $"Somebody has whirled round at {place}: {doing}");
                last[guest] = (place, ahead, before.Item3 + way);
            }
        }
        // In 20 seconds the guests have to cover more than 2 on average, so some may stand still.
        // With a condition the time can be too short to judge. Without any guest the average
        // throws.
        if (until is null) Assert.True(last.Values.Average(seen => seen.Way) > seconds * 0.1);
    }

    /// <summary>
    /// The tiles lie flat, so their Y is the Z of the world. Each is widened by the leeway on all
    /// sides: with 0.3, a tile from 10 to 11 reaches from 9.7 to 11.3.
    /// </summary>
    private bool IsOnPath(Vector3 place, float leeway) => game.Paths.GetNavRects().Any(tile =>
        place.X > tile.Area.X - leeway && place.X < tile.Area.X2 + leeway
        && place.Z > tile.Area.Y - leeway && place.Z < tile.Area.Y2 + leeway);
}
