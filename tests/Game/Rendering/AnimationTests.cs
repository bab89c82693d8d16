/*
 * Checks how figures play animations, change state, answer callbacks and fire events. Figures are
 * described by short texts: a state, then its animations, with the state an animation leads to
 * after a > and the animation of a master that it follows after a <. Time passes only through
 * stage.Wait, and whatever happens is written to heard, so most tests compare order as well as
 * content.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;
using Halvorn.Fennic.Rendering.Animation.Events;

namespace Halvorn.Tests.Game.Rendering;

public sealed class AnimationTests
{
    private readonly FigureStage stage = new();
    private readonly List<string> heard = [];

    [Fact]
    public void A_figure_goes_from_state_to_state_by_the_animations_that_lead_there()
    {
        // The figure begins in the first state, lie. No animation leads from there to stand, so
        // the way goes through sit, by the first of the two animations that lead there.
        var figure = Listen(stage.Add("lie: roll>lie, sit up>sit, wake>sit", "sit: stand up>stand, lie down>lie", "stand: jump"));
        figure.SetVisualState("stand", Tell("done"));
        stage.Wait(2.5);
        // The callback comes before the last change of state is announced.
        Assert.Equal(["> sit up", "is sit", "> stand up", "done Success", "is stand"], heard);
    }

    [Fact]
    public void An_animation_that_begins_at_a_place_carries_the_figure_on_from_there_as_it_faces()
    {
        var config = new AutoAnimationAnimConfig { StartPosition = new(1, 0, 0), StartRotation = new(0, 90, 0) };
        // Over the clip's 2 seconds t runs from 0 to 1. After one second 4 times 0.5 is scaled by
        // the leg length to 1, and the turn of 90 degrees sends it along x, from 1 to 2.
        var reference = new AnimationReference(config, new Clip("slide", 2, static (at, t) => at.Gone = new(0, 4 * t)), legLength: 0.5f);
        Assert.InRange(Vector3.Distance(new(2, 0, 0), reference.GetReferencePosition(1)), 0, 0.01f);
        Assert.InRange(Vector3.Distance(new(3, 0, 0), reference.GetReferencePosition(2)), 0, 0.01f);
        // An animation without a place to begin has no origin to report.
        Assert.False(stage.Add("stand: jump").GetAnimationOrigin("jump", out _, out _));
    }

    [Fact]
    public void Where_no_way_leads_it_is_at_once()
    {
        var figure = Listen(stage.Add("stand: jump", "fly: glide"));
        figure.PlayAnimation("glide", Tell("done"));
        stage.Wait(1.5);
        Assert.Equal(["is fly", "> glide", "done Success"], heard);
    }

    [Theory]
    [InlineData("stand", AnimationResult.Success)]
    [InlineData("fly", AnimationResult.Success)]
    [InlineData("swim", AnimationResult.Failed)]
    public void It_tells_whether_it_can_be_in_a_state(string state, AnimationResult expected)
    {
        stage.Add("stand", "fly").SetVisualState(state, Tell("done"));
        // There is no wait before this, so the answer must come within the call.
        Assert.Equal([$"done {expected}"], heard);
    }

    [Theory]
    [InlineData("jump")]
    [InlineData("nothing")]
    public void Who_plays_again_at_each_end_comes_to_rest_when_a_clip_or_the_figure_is_gone(string missing)
    {
        var figure = stage.Add("stand: jump");
        stage.Missing.Add(missing);
        figure.PlayAnimation("jump", Again);
        stage.Wait(1.5);
        figure.Object.Destroy();
        stage.Wait();
        // Again would go on to 50 by itself; staying at 25 or below shows that the figure stops
        // the endless restarts.
        Assert.InRange(heard.Count, 3, 25);
        Assert.Equal("Failed", heard[^1]);

        void Again(AnimationResult result)
        {
            heard.Add($"{result}");
            if (heard.Count < 50) figure.PlayAnimation("jump", Again);
        }
    }

    [Fact]
    public void Whatever_becomes_of_a_figure_nobody_waits_for_it()
    {
        var figure = stage.Add("stand: jump, wave, bow");
        stage.Missing.Add("wave");
        figure.PlayAnimation("wave", Tell("missing"));
        figure.PlayAnimation("dance", Tell("unknown"));
        // The unknown name is refused within the call, while the missing clip is answered later;
        // hence the order in the list.
        stage.Wait();
        figure.PlayAnimation("jump", Tell("hidden"));
        stage.Wait(0.5);
        // Hiding ends the running animation. Once shown again, the figure must take new ones.
        figure.Object.ActiveSelf = false;
        figure.Object.ActiveSelf = true;
        figure.PlayAnimation("jump", Tell("gone"));
        stage.Wait(0.5);
        figure.PlayAnimation("bow", Tell("waiting"));
        figure.Object.Destroy();
        stage.Wait();
        figure.PlayAnimation("jump", Tell("late"));
        // Each of the six calls is answered exactly once, even the one made after the figure is
        // destroyed.
        Assert.Equal(
            ["unknown Failed", "missing Aborted", "hidden Aborted", "gone Aborted", "waiting Aborted", "late Failed"], heard);
    }

    [Fact]
    public void What_a_figure_does_by_itself_follows_the_chances()
    {
        AutoAnimationAnimConfig[] animations =
            [new() { Name = "never" }, new() { Name = "rarely", Chance = 1 }, new() { Name = "often", Chance = 3 }];
        // The fixed seed makes the counts repeatable. With chances of 1 and 3, often should come
        // in 3 of 4 draws, about 3000 of 4000.
        var filter = new AnimationFilter(new Random(1));
        var counts = Enumerable.Range(0, 4000).CountBy(_ => filter.FilterAnimations(null, animations)!.Name).ToDictionary();
        Assert.Equal(2, counts.Count);
        Assert.InRange(counts["often"], 2900, 3100);
        // An animation without a chance isn't a last resort: alone it gives null.
        Assert.Null(filter.FilterAnimations(null, animations[..1]));
    }

    [Fact]
    public void A_toy_moves_as_the_one_who_plays_with_it()
    {
        var (animal, toy) = (stage.Add("stand: throw, rest"), stage.Add("lie", "fly: spin<throw"));
        toy.StartListenForMasterAnimations(animal);
        animal.PlayAnimation("rest");
        stage.Wait(1.2);
        // No animation of the toy follows rest, so it must stay idle.
        Assert.Null(toy.DebugInfo.CurrentAnimation);

        animal.PlayAnimation("throw");
        stage.Wait(0.4);
        Assert.Equal("spin", toy.DebugInfo.CurrentAnimation?.Name);
        // The toy must stop when its master vanishes, as no further change will reach it.
        animal.Object.Destroy();
        stage.Wait(0.2);
        Assert.Null(toy.DebugInfo.CurrentAnimation);
    }

    [Fact]
    public void Each_event_of_an_animation_happens_once()
    {
        var figure = stage.Add("stand: jump, wave");
        var events = figure.Object.Add(
            new AnimationEventProvider { EventsConfigs = [new() { Events = [At(0), At(5), At(9.9f), At(10), At(12)] }] });
        events.AnimationEvent += (_, happening) => heard.Add(happening.EventConfig.Name);
        stage.Wait();
        figure.PlayAnimation("jump");
        stage.Wait(2);
        figure.PlayAnimation("wave");
        stage.Wait(2);
        // The event at the very end of the jump still happens, the one at 12 lies beyond it.
        // Waving adds nothing, as the events refer to the jump alone.
        Assert.Equal(["0", "5", "9.9", "10"], heard);

        static AnimationEventConfig At(float frame) => new() { Name = $"{frame}", Frame = frame, Referencing = [FigureStage.IdOf("jump")] };
    }

    [Fact]
    public void Who_stops_working_puts_the_tool_away()
    {
        var figure = stage.Add("stand: wave", "work: dig");
        var tool = figure.Object.Create("Shovel");
        tool.ActiveSelf = false;
        figure.Object.Add(new AnimationEventProvider { EventsConfigs = [new() { Events = [Tool(0, true), Tool(9, false)] }] });
        figure.Object.Add<AnimationEventHandler>();
        stage.Wait();
        figure.PlayAnimation("dig");
        stage.Wait(0.5);
        Assert.True(tool.ActiveSelf);
        // Digging is cut off before frame 9, where the tool would be hidden, so the handler has to
        // put it away at the change.
        figure.PlayAnimation("wave", immediately: true);
        stage.Wait();
        Assert.False(tool.ActiveSelf);

        static AnimationEventConfig Tool(float frame, bool shown) => new()
        {
            Type = "visibility", OverrideSourceID = "Shovel", Frame = frame, IsVisible = shown, Referencing = [FigureStage.IdOf("dig")],
        };
    }

    private AnimationCompleteCallback Tell(string what) => result => heard.Add($"{what} {result}");

    private AutoAnimationController Listen(AutoAnimationController figure)
    {
        figure.VisualStateChanged += (_, state) => heard.Add($"is {state}");
        // A change to no animation is skipped, so the list shows beginnings only.
        figure.Object.Find<IAnimationPlayer>()!.AnimationChanged += (_, change) =>
        {
            if (change.New is { } next) heard.Add($"> {next.Config}");
        };
        return figure;
    }
}
