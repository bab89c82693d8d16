/*
 * Checks the animator on a small figure of three bones: how clips end, what events they raise, how
 * steps move the object, and how layers, blending and late models behave. Each test drives the
 * animation stage by hand in fixed frames, so nothing depends on real time and the world's clock
 * stays where it is. The object built in the constructor stands or steps by its gait unless a test
 * plays a clip over it.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine;

public sealed class AnimationTests
{
    private const float Frame = 1 / 30f;

    /// <summary>
    /// Tests reach bones by their order here: body is 0, arm 1 and leg 2. The body sits at height
    /// 1, from which Height is reckoned.
    /// </summary>
    private static readonly Mesh Stool = new ClayModel("stool")
        .Bone("body", "", new(0, 1, 0)).Ball(new(0, 1.1f, 0), 0.3f, 0xFFFFFF)
        .Bone("arm", "body", new(0.3f, 1, 0)).Limb(new(0.3f, 1, 0), new(0.3f, 0.6f, 0), 0.1f, 0.1f, 0xFFFFFF)
        .Bone("leg", "body", new(0, 1, 0)).Limb(new(0, 1, 0), new(0, 0.1f, 0), 0.1f, 0.1f, 0xFFFFFF).Build(200);

    private static readonly Clip Stand = new("stand", 1, (_, _) => { }) { Loops = true };
    private static readonly Clip Step = new("step", 1, (at, t) => at.Gone = new Vector2(0, t)) { Loops = true };
    private static readonly Clip Kneel = new("kneel", 1, (at, _) => at.Turn("leg", nod: 80)) { Loops = true };
    /// <summary>
    /// The only one of the four that does not loop, so it can complete by itself. It bends the leg
    /// just as Kneel does, which the test of the ground relies on.
    /// </summary>
    private static readonly Clip Bow = new("bow", 1, (at, _) => at.Turn("arm", nod: 90).Turn("leg", nod: 80));

    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly SceneObject thing;
    private readonly ModelRenderer model;
    private readonly Animator animator;

    public AnimationTests()
    {
        thing = world.Create("thing");
        model = thing.Add(new ModelRenderer { Mesh = Stool });
        animator = thing.Add(new Animator { Gait = new Gait(Stand, Step) });
    }

    public static TheoryData<string, Ending> Ends => new()
    {
        { "played", Ending.Completed }, { "replaced", Ending.Interrupted }, { "stopped", Ending.Interrupted }, { "hidden", Ending.Interrupted },
        { "destroyed", Ending.Interrupted }, { "hidden before", Ending.Interrupted },
    };

    [Theory, MemberData(nameof(Ends))]
    public void A_clip_tells_its_end_once_whatever_happens(string fate, Ending expected)
    {
        var endings = new List<Ending>();
        if (fate == "hidden before") thing.ActiveSelf = false;
        animator.Play(Bow, endings.Add);
        // Stops halfway through the clip, so that the fate meets it while it plays. The names
        // without a case of their own, played and hidden before, just run on.
        Advance(0.5f);
        switch (fate)
        {
            case "replaced": animator.Play(Kneel); break;
            case "stopped": animator.Stop(); break;
            case "hidden": thing.ActiveSelf = false; break;
            case "destroyed": thing.Destroy(); break;
        }
        Advance(3);
        // Comes after the clip has ended in every case, to show that taking the object away does
        // not report a second end.
        thing.Destroy();
        world.ClearAway();

        Assert.Equal([expected], endings);
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.25f)]
    [InlineData(0.7f)]
    public void Events_happen_once_a_round_however_long_frames_are(float frame)
    {
        var heard = new List<string>();
        var steps = new Clip("steps", 1, (_, _) => { }) { Events = [new("left", 0), new("right", 0.5f), new("rest", 1)] };
        animator.Happened += (_, happening) => heard.Add(happening.Name);
        animator.Play(steps, rounds: 2);
        // With 0.7 the second frame runs from 0.7 to 1.4 and passes the end of one round and the
        // start of the next, so rest and left both fall into it. With 0.25 frames end right on the
        // events, which must not count twice.
        for (var passed = 0f; passed < 2.2f; passed += frame) world.System<AnimationStage>().Advance(frame);

        Assert.Equal("left right rest left right rest", string.Join(' ', heard));
    }

    [Fact]
    public void Steps_carry_a_figure_where_it_faces()
    {
        thing.Transform.Yaw = 90;
        thing.Transform.LocalScale = new(2);
        animator.Drive = new Drive(Velocity: 1);
        // Lets the gait get up to speed before the way is measured.
        Advance(1);
        var start = thing.Transform.Position;
        Advance(2);
        var way = thing.Transform.Position - start;

        // A leg length a second, twice as large, at the pace of its size.
        Assert.Equal(2 * 2 * animator.Skeleton!.Tempo, way.X, 1);
        Assert.Equal(0, way.Z, 2);

        // The object now stays in place, and the way of the steps is only reported in
        // Displacement.
        animator.MovesObject = false;
        start = thing.Transform.Position;
        Advance(1);
        Assert.Equal(start, thing.Transform.Position);
        Assert.True(animator.Displacement.X > 0);
    }

    [Fact]
    public void The_lowest_part_stands_on_the_ground_all_the_time_while_clips_change()
    {
        animator.Play(Kneel, fade: 0.3f);
        Advance(1);
        var kneeling = Height();
        Assert.True(kneeling < 0.7f);

        // The gait that stands below must not shine through while one kneeling clip follows the other.
        animator.Play(Bow, fade: 0.3f);
        // Twelve frames are 0.4 seconds and so cover the whole fade of 0.3. Both clips bend the
        // leg by 80, so the height must not change at any point between them.
        for (var i = 0; i < 12; i++)
        {
            Advance(Frame);
            Assert.Equal(kneeling, Height(), 2);
        }
        // Bow lasts one second and is over by then; the gait has taken over again and the body is
        // back at 1.
        Advance(2);
        Assert.Equal(1, Height(), 2);

        // The matrix holds the shift from the rest pose, in which the body is at height 1.
        float Height() => model.Bones![0].M42 + 1;
    }

    [Fact]
    public void A_layer_moves_only_its_bones()
    {
        // Bow turns arm and leg, but the layer begins at the arm, so the leg stays at 0. With
        // rounds set to 0 the arm is still held at 90 after the clip's full second.
        animator.AddLayer("arm").Play(Bow, rounds: 0);
        Advance(1);
        Assert.Equal(90, Bend(1), 1f);
        Assert.Equal(0, Bend(2), 1f);

        // For a turn about X these two entries are the sine and cosine of the angle, and a common
        // scale cancels out.
        float Bend(int bone) => MathF.Atan2(model.Bones![bone].M23, model.Bones[bone].M22) * 180 / MathF.PI;
    }

    [Fact]
    public void A_model_may_come_late_and_change()
    {
        var late = world.Create("late");
        var figure = late.Add<Animator>();
        // Without a model the animator just has no skeleton and does not fail. Once a child gets a
        // mesh, the next frames set up its bones.
        Advance(0.1f);
        Assert.Null(figure.Skeleton);

        var child = late.Create("body").Add<ModelRenderer>();
        child.Mesh = Stool;
        Advance(0.1f);
        Assert.Equal(3, child.Bones!.Length);
        Assert.NotNull(figure.Point("arm"));
    }

    [Fact]
    public void A_steady_frame_leaves_no_garbage()
    {
        animator.Drive = new Drive(Velocity: 0.5f, Direction: 0.5f);
        animator.Play(Kneel);
        // The first two seconds take in what is allocated only once, for the start of the clip and
        // its fade. The count covers this thread alone, on which the stage runs.
        Advance(2);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Advance(1);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private void Advance(float seconds)
    {
        // The small deduction absorbs rounding: one second gives 30 frames even if the division
        // comes out slightly above 30.
        for (var i = 0; i < seconds / Frame - 0.01f; i++) world.System<AnimationStage>().Advance(Frame);
    }
}
