/*
 * Watches the figures of animals and things in the running park: how high they are, which gait
 * they use and which clips they play. Visit brings the camera to a cell and waits until the models
 * are there, since a figure out of view stands still. FigureOf then finds the figure of an animal,
 * while Idle gives its animation controller after taking its own plans away. Animals otherwise act
 * by themselves, so the tests wait with Until for the moment they need instead of counting on a
 * fixed time.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Animators;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.VisualStates;

namespace Halvorn.Tests.Play.Animation;

/// <summary>Animals are where their kind lives, and things move with them.</summary>
public sealed class FigureTests : PlayTest
{
    [Fact]
    public void In_a_basin_animals_swim()
    {
        string[] swimmers = ["animal_penguin", "animal_seal", "animal_turtle_sea", "animal_otter"];
        game.Start(player =>
        {
            player.In("park_zaz_ocean").Place("enclosure_water_small", 20, 20).Place("animal_dolphin", 23, 24);
            // Two to a row: the four get the cells (22, 22), (24, 22), (22, 23) and (24, 23),
            // which leaves (23, 24) to the dolphin.
            for (var i = 0; i < swimmers.Length; i++) player.Place(swimmers[i], 22 + i % 2 * 2, 22 + i / 2);
        });
        Visit("park_zaz_ocean", 23, 23);
        game.Picture("swimmers");
        Assert.All(swimmers.Select(FigureOf), figure =>
        {
            Assert.Same(figure.Repertoire!.InWater, figure.Object.Find<Animator>()!.Gait);
            Assert.Equal(Ground.WaterLevel, figure.Transform.Position.Y, 0.001f);
        });
        // The surface must cross the dolphin's body between 30 percent of its height and its top.
        // With a body from 0 to 1 that is from 0.3 to 1, so it neither hovers above the water nor
        // sinks.
        var dolphin = FigureOf("animal_dolphin").Object.Find<ModelRenderer>()!.Bounds;
        Assert.InRange(Ground.WaterLevel, float.Lerp(dolphin.Low.Y, dolphin.High.Y, 0.3f), dolphin.High.Y);
    }

    [Fact]
    public void Fish_stay_between_the_bed_and_the_surface_of_their_tank()
    {
        game.Start(player => player.In("park_aqua").Place("enclosure_aqua_salt", 22, 22)
            .Place("animal_shark_reef", 25, 25).Place("animal_clownfish", 24, 24).Place("animal_koi", 26, 24));
        Visit("park_aqua", 27, 27);
        game.Picture("tank");
        var fish = FigureOf("animal_clownfish").Object;
        var (drift, band) = (fish.Find<SwimmingAnimalAnimatorController>()!, fish.Find<IRestrictedHeight>()!);
        // First up and then down as far as it goes. The two heights are the limits for the whole
        // body and not just for its middle.
        foreach (var (rise, from, to) in new[] { (1, 2.5f, 4.2f), (-1, 2f, 3.2f) })
        {
            (drift.OverrideAnimationParameters, drift.MoveZ) = (true, rise);
            // The controller's own limit tells when the fish has arrived. The body is measured
            // only then, at its furthest point.
            var end = rise > 0 ? band.MaxY : band.MinY;
            game.Until(() => Math.Abs(fish.Transform.Position.Y - end!.Value) < 0.01f, "it can't go on", 600);
            var body = fish.Find<ModelRenderer>()!.Bounds;
            Assert.All([body.Low.Y, body.High.Y], height => Assert.InRange(height, from, to));
        }
    }

    [Fact]
    public void An_animal_can_be_pointed_at_and_stays_where_it_is_while_nobody_watches()
    {
        game.Start(player => player.Place("animal_rabbit", 29, 42));
        Visit(null, 29, 42);
        var rabbit = FigureOf("animal_rabbit").Object;
        var (camera, body) = (game.Host.World.System<RenderStage>().MainCamera!, rabbit.Find<ModelRenderer>()!.Bounds);
        // Aims at the middle of the body as the camera shows it, so the collider has to be where
        // the model is seen.
        Assert.NotNull(rabbit.Find<Collider>()!.Hit(camera.Ray(camera.ToScreen((body.Low + body.High) / 2).AsVector2())));
        Assert.InRange(rabbit.Find<AnimalMotion>()!.OuterRadius, 0.2f, 0.8f);

        // It must be walking before the camera leaves, or it might stand still afterwards merely
        // because it was resting.
        game.Until(() => rabbit.Find<Animator>()!.Drive.Velocity > 0.5f, "it is on its way", 600);
        game.Service<IMessageBus>().Publish(new FocusMessage(Cell.GetCell(60, 22), this, tween: false));
        // Gives the game a moment to notice that the rabbit is out of view. Its place is read only
        // after that and must then stay exactly the same.
        game.Run(0.2);
        var place = rabbit.Transform.Position;
        game.Run(5);
        Assert.Equal(place, rabbit.Transform.Position);
        Visit(null, 29, 42);
        game.Until(() => Vector3.Distance(place, rabbit.Transform.Position) > 1, "it goes on", 600);
    }

    [Fact]
    public void A_toy_gets_its_clip_when_it_is_played_with_and_again_after_a_long_rest()
    {
        game.Start(player => player.Place("object_toy_grass", 31, 43).Place("animal_rabbit", 30, 43));
        Visit(null, 31, 43);
        var toy = ParkRenderComponent.Instance.GetSceneObjectByEntity(game.Thing("object_toy_grass", 31, 43))!
            .FindBelow<AutoAnimationController>()!;
        var rabbit = Idle("animal_rabbit");
        var clips = game.Service<AnimationRepository>().GetAnimationResourceProvider("toy");
        // From here on the rabbit follows what the toy plays, which is why it shows "toy_play"
        // although only the toy is told to play.
        rabbit.StartListenForMasterAnimations(toy);
        for (var round = 0; round < 2; round++)
        {
            // Holds in both rounds: at first the clip has not been fetched yet, and after the long
            // rest it has been let go again.
            Assert.False(clips.HasAnimation(toy.GetAnimationConfig("play")));
            AnimationResult? result = null;
            toy.PlayAnimation("play", end => result = end);
            game.Until(() => rabbit.DebugInfo.CurrentAnimation?.Name == "toy_play", "the rabbit plays along");
            // Somewhat into the clip, so that the first bone has left its resting pose. That shows
            // that the clip moves the model and doesn't merely count as playing.
            game.Run(0.55);
            Assert.False(toy.Object.Find<ModelRenderer>()!.Bones![0].IsIdentity);
            game.Picture("toy");
            game.Until(() => result is not null, "the toy has settled");
            Assert.Equal(AnimationResult.Success, result);
            if (round == 0) game.Run(155);
        }
    }

    [Fact]
    public void An_animal_falls_asleep_turns_sad_and_cheers_up()
    {
        game.Start(player => player.Place("animal_rabbit", 29, 42));
        Visit(null, 29, 42);
        var rabbit = Idle("animal_rabbit");
        // The order matters, as the states follow on from one another: the rabbit is woken by
        // "sad", and "default" ends the sadness.
        foreach (var state in (string[])["sleep", "sad", "default"])
        {
            AnimationResult? result = null;
            rabbit.SetVisualState(state, end => result = end);
            game.Until(() => result is not null, $"it is {state}");
            // The callback reports that the change is over. After it, sleep and sadness go on with
            // clips of their own, such as those beginning with "sleep_", while the default state
            // leaves no clip running.
            if (state == "default") Assert.Null(rabbit.DebugInfo.CurrentAnimation);
            else game.Until(() => rabbit.DebugInfo.CurrentAnimation?.Name.StartsWith($"{state}_") == true, "it goes on by itself");
            Assert.Equal((AnimationResult.Success, state), (result, rabbit.CurrentStateName));
        }
    }

    [Fact]
    public void A_bird_flies_to_where_it_wants_to_be_and_lands_before_it_rests()
    {
        game.Start(player => player.Place("animal_macaw", 29, 42));
        Visit(null, 29, 42);
        var bird = FigureOf("animal_macaw");
        // The band holds the lowest height of flight in X and the highest in Y.
        var (animator, band) = (bird.Object.Find<Animator>()!, bird.Object.Find<AnimalMotion>()!.Species.Flies);
        game.Until(() => bird.Transform.Position.Y >= band.X, "it is up", 600);
        Assert.Same(bird.Repertoire!.InAir, animator.Gait);
        game.Picture("flying");
        // Waits for a clip, which stands for resting. Rising above the band ends the wait too, and
        // then the check for height 0 fails.
        game.Until(() => animator.Layers[0].Current is not null || bird.Transform.Position.Y > band.Y + 0.01f, "it rests", 600);
        Assert.Equal(0, bird.Transform.Position.Y, 0.001f);
        Assert.Same(bird.Repertoire.OnLand, animator.Gait);
    }

    [Fact]
    public void A_clip_out_of_a_pack_loops_while_its_state_holds_also_after_the_thing_was_hidden()
    {
        // The bytes of a built-in clip are served under the address that the manifest below gives
        // for the pack, so it is loaded as a pack would be.
        game.Serve("packs/mill_clips/mill_turn.xml", BuiltIn.Bytes("clips/toy/play"));
        game.Start();
        game.Service<IManifestLoader>().LoadManifest("""
            <manifest>
              <resources><resource name="mill_clips" loader="cdn" type="animations" url="{0}/mill_clips" assetbundle="true"/></resources>
              <animations><animation name="mill_turn" bundle="mill_clips"/></animations>
            </manifest>
            """);
        var mill = game.Host.World.Create("mill");
        var animator = mill.Add<Animator>();
        // Ties the flag "on" to the clip "mill_turn": the clip is to run for as long as the
        // binding holds that flag.
        var wheel = mill.Add(new VisualStateAnimatorComponent { State = "on", AnimatorBool = "mill_turn" });
        wheel.UpdateVisibility(new Flags("on"));
        game.Until(Turns, "it turns");

        mill.ActiveSelf = false;
        game.Run(0.2);
        mill.ActiveSelf = true;
        game.Until(Turns, "it turns again");
        // Still running ten seconds later, so the clip begins anew by itself. Then the flag is
        // dropped, and the clip has to stop at once, without any time passing.
        game.Run(10);
        Assert.True(Turns());
        wheel.UpdateVisibility(new Flags());
        Assert.False(Turns());

        bool Turns() => animator.Layers[^1].Current is not null;
    }

    /// <summary>
    /// Without a park it stays in the present one. The focus comes after the journey, as it is
    /// meant for the park that is then open.
    /// </summary>
    private void Visit(string? park, int x, int y)
    {
        if (park is not null) game.Go(park);
        game.Run(4);
        var bus = game.Service<IMessageBus>();
        bus.Publish(new FocusMessage(Cell.GetCell(x, y), this, tween: false));
        bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, 1, false, false));
        // Models arrive some time after their figures. Without this wait a test could measure a
        // body that is not there yet.
        game.Until(() => game.Host.World.FindAll<Animator>().All(static figure => figure.Skeleton is not null), "all are there");
        game.Run(2);
    }

    /// <summary>It begins nothing by itself from now on.</summary>
    private AutoAnimationController Idle(string species)
    {
        var agent = game.Thing(species).GetModule<AgentModule>()!;
        // It is told to wait before its jobs are cleared, so that it does not take up a new one in
        // between.
        agent.WaitForInteraction(true);
        agent.ClearJobs();
        agent.Controller!.AAC.SetVisualState("default", force: true);
        return agent.Controller.AAC;
    }

    /// <summary>
    /// Takes the last one if several have this id, and throws if there is none.
    /// </summary>
    private Figure FigureOf(string id) => game.Host.World.FindAll<Figure>().Last(figure => figure.Id == id);

    /// <summary>
    /// Stands in for an entity with just the named flags. Created without names it holds none,
    /// which switches the state off.
    /// </summary>
    private sealed class Flags(params string[] held) : IVisualGameEntityBinding
    {
        public GameEntity? Entity => null;

        public bool HasStateFlag(string flag) => held.Contains(flag);
    }
}
