/*
 * Runs animation controllers in a small world of their own, with time that moves only when Wait is
 * called. Add turns short texts into a configuration and hands the controller its player, this
 * stage as the source of clips, and a filter. Wait then plays frame after frame, in which the
 * controller asks back here through GetAnimation. Tests can change Missing between frames to let
 * clips disappear or turn up.
 */
using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Tests.Game.Rendering;

/// <summary>Lets figures without bodies do things. Each clip lasts a second, a frame a tenth of it.</summary>
internal sealed class FigureStage : IAnimationResourceProvider
{
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);

    public FigureStage() => World = new World(new Clock(time));

    public World World { get; }

    /// <summary>Clips that there aren't.</summary>
    public HashSet<string> Missing { get; } = [];

    /// <param name="states">
    /// What it can do, as in "sit: doze, up>stand, clap&lt;sing": "up" leads to "stand", "clap" accompanies "sing".
    /// </param>
    public AutoAnimationController Add(params string[] states) => Add(new AnimationFilter(new Random(3)), states);

    /// <summary>
    /// The first state given is the default one, so at least one is needed. The overload above
    /// passes a filter with a fixed seed, which makes its random choices the same in each run.
    /// </summary>
    public AutoAnimationController Add(AnimationFilter filter, params string[] states)
    {
        var thing = World.Create("figure");
        thing.Add<Animator>();
        var player = thing.Add<SimpleControllerAnimationPlayer>();
        var controller = thing.Add(new AutoAnimationController { DefaultStateName = states[0].Split(':')[0] });
        controller.AddConfigs([ConfigOf(states)]);
        controller.Initialize(player, this, filter);
        return controller;
    }

    public void Wait(double seconds = 0.1)
    {
        // Time passes in whole frames of 0.1 seconds: 0.5 gives five, and anything below 0.05
        // gives none.
        for (var frames = Math.Round(seconds * 10); frames > 0; frames--)
        {
            time.Advance(0.1);
            // The clock comes first because the steps below work with its new time and Delta.
            // Animations advance between updates and late updates, so a clip chosen in an update
            // already plays in the same frame.
            World.Clock.Advance();
            World.RunStarts();
            World.RunUpdates();
            World.System<AnimationStage>().Advance(World.Clock.Delta);
            World.RunLateUpdates();
            World.ClearAway();
        }
    }

    /// <summary>
    /// Says yes even for names in Missing, so a controller learns only from the null of
    /// GetAnimation that a clip isn't there.
    /// </summary>
    bool IAnimationResourceProvider.HasAnimation(AutoAnimationAnimConfig config) => true;

    Clip? IAnimationResourceProvider.GetAnimation(AutoAnimationAnimConfig config) =>
        Missing.Contains(config.Name) ? null : new Clip(config.Name, 1, static (_, _) => { });

    /// <summary>
    /// Never calls back, so a missing clip stays missing until a test takes its name out of
    /// Missing.
    /// </summary>
    void IAnimationResourceProvider.LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete) { }

    /// <summary>
    /// The colon needs the space after it, as do the commas. A text without ": " becomes a state
    /// without animations.
    /// </summary>
    private static AutoAnimationConfig ConfigOf(string[] states) => new()
    {
        States = [.. states.Select(static state => state.Split(": ")).Select(static state => new AutoAnimationStateConfig
        {
            Name = state[0], Animations = [.. state.Skip(1).SelectMany(static animations => animations.Split(", ")).Select(AnimationOf)],
        })],
    };

    private static AutoAnimationAnimConfig AnimationOf(string text)
    {
        // "up>stand" gives "up" and "stand", "clap<sing" gives "clap" and "sing". Both marks read
        // the second part, so a text may hold only one of them.
        var parts = text.Split('>', '<');
        return new()
        {
            Name = parts[0], Id = IdOf(parts[0]), StopFrame = 10,
            TargetState = text.Contains('>') ? parts[1] : null, MasterAnimation = text.Contains('<') ? IdOf(parts[1]) : null,
        };
    }

    /// <summary>The number of an animation.</summary>
    public static long IdOf(string name) => name.Aggregate(0L, static (number, letter) => number * 31 + letter);
}
