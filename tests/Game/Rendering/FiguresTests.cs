/*
 * Checks the built-in figures of animals and people: that each id in the tables has one, that
 * animals know the clips asked of them, and that their movements fit their bodies. Show loads a
 * figure and puts it into the test's own world, and Advance moves the AnimationStage on by hand, a
 * thirtieth of a second at a time. Poses are then read from points, bones and mesh corners. The
 * Figures are shared by all tests here, while each test gets a new world.
 */
using System.Numerics;
using System.Xml.Linq;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Motion.Animators;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Tests.Game.Rendering;

public sealed class FiguresTests
{
    private const float Frame = 1 / 30f;

    private static readonly Figures Figures = new(new MeshStore());

    private readonly World world = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));

    [Theory]
    [InlineData("species.tsv")]
    [InlineData("employees.tsv")]
    [InlineData("characters.tsv")]
    public void Everybody_in_the_tables_has_a_figure(string table)
    {
        // The first line holds the headings and the first column the id. Rows for employee teams
        // are skipped, as they need no figure.
        var ids = File.ReadLines(Path.Combine(AppContext.BaseDirectory, "content", "server", "tables", table)).Skip(1)
            .Select(line => line.Split('\t')[0]).Where(id => !id.StartsWith("employee_team_", StringComparison.Ordinal));
        Assert.DoesNotContain(ids, id => !Figures.Animals.ContainsKey(id) && !Figures.People.ContainsKey(id));
    }

    [Fact]
    public void Every_animal_can_do_all_that_the_park_asks_of_it()
    {
        var asked = XDocument.Load(new MemoryStream(BuiltIn.Bytes("animations/animals")!))
            .Descendants().Attributes("clip").ToList();
        // Assert.All passes on an empty list, so without this line a renamed attribute would go
        // unnoticed.
        Assert.NotEmpty(asked);
        Assert.All(Figures.Animals.Values, animal => Assert.All(asked, clip => Assert.Contains(clip.Value, animal.Repertoire.Clips.Keys)));
        // Holds in both directions: flying birds need a repertoire for the air, and no other
        // animal may have one.
        Assert.All(Figures.Animals.Values, animal => Assert.Equal(animal is Bird { Flies: true }, animal.Repertoire.InAir is not null));
    }

    /// <summary>
    /// The "or" joins only the two patterns after "is", so the test of the prefix applies to
    /// four-legged animals and birds alike. Each animal comes twice, as an adult and as a baby,
    /// because their proportions differ.
    /// </summary>
    public static TheoryData<string, Form> Land => [.. Figures.Animals
        .Where(animal => animal.Key.StartsWith("animal_",
            StringComparison.Ordinal) && animal.Value is FourLegged { Idle: Idling.Stands } or Bird { Flippers: false })
        .SelectMany(animal => new[] { (animal.Key, Form.Male), (animal.Key, Form.Baby) })];

    /// <summary>Clips are shared, necks and legs are not.</summary>
    [Theory, MemberData(nameof(Land))]
    public void Who_eats_from_the_ground_reaches_it(string id, Form form)
    {
        var animator = Show(id, form);
        // With no fade and a speed of 0 the clip stands still, and the loop sets its progress
        // itself.
        animator.Play(Figures.RepertoireOf(id)["eat"], fade: 0).Speed = 0;
        var lowest = float.MaxValue;
        for (var progress = 0.2f; progress < 0.7f; progress += 0.02f)
        {
            animator.Layers[0].Current!.Progress = progress;
            // Setting the progress moves nothing yet; the pose is worked out when the stage
            // advances.
            Advance(1);
            lowest = Math.Min(lowest, animator.Point("mouth")!.Transform.Position.Y);
        }
        // The lowest point of the mouth may sink 0.03 into the ground or stay 0.1 above it.
        Assert.InRange(lowest, -0.03f, 0.1f);
    }

    [Theory]
    [InlineData("animal_fennec")]
    [InlineData("animal_elephant")]
    [InlineData("animal_flamingo")]
    [InlineData("visitor_02")]
    public void The_foot_that_carries_stays_where_it_stands(string id)
    {
        var animator = Show(id);
        animator.Drive = new Drive(Velocity: 1);
        // Two seconds of walking, so that the start from standing isn't measured.
        Advance(60);
        var model = animator.Object.Find<ModelRenderer>()!;
        // For each shin bone the lowest corner of the mesh that hangs on it serves as the sole.
        var feet = model.Mesh!.Corners.Where(corner => model.Mesh.Bones[corner.Bone].Name.StartsWith("shin", StringComparison.Ordinal))
            .GroupBy(corner => corner.Bone).Select(foot => (Bone: foot.Key, Sole: foot.MinBy(corner => corner.Position.Y).Position))
            .ToArray();

        var (slipped, walked, before) = (0f, 0f, Places());
        for (var i = 0; i < 90; i++)
        {
            Advance(1);
            var now = Places();
            // The lowest foot is taken for the one that carries. In the world it should hardly
            // move, because it goes backwards under the body as fast as the body goes forwards.
            var carrying = Array.IndexOf(now, now.MinBy(place => place.Y));
            slipped += MathF.Abs(now[carrying].Z - before[carrying].Z);
            walked += animator.Displacement.Z;
            before = now;
        }
        Assert.True(walked > 0.5f);
        // Measured against the way walked: after 3 units the carrying feet may have slipped 0.6 in
        // all.
        Assert.InRange(slipped / walked, 0, 0.2f);

        // From the corner at rest through its bone to the model, and from there through the
        // animator to the world.
        Vector3[] Places() =>
            [.. feet.Select(foot => Vector3.Transform(Vector3.Transform(foot.Sole, model.Bones![foot.Bone]), animator.Transform.ToWorld))];
    }

    /// <summary>A push fades, but something ever smaller is left of it.</summary>
    [Fact]
    public void An_animal_that_was_pushed_long_ago_still_has_a_place()
    {
        var (rabbit, pushed) = (Show("animal_rabbit"), new AnimalAnimatorState(new(0.4f, 0.3f), Force: 1));
        // A minute of frames, long enough for the push to shrink to almost nothing.
        for (var i = 0; i < 1800; i++)
        {
            pushed = pushed.Towards(AnimalAnimatorState.Neutral, agility: 7, acceleration: 2.5f, deceleration: 4, Frame);
            rabbit.Drive = new Drive(Force: pushed.Force, Move: new(pushed.Move.X, pushed.Move.Y));
            Advance(1);
            // The length becomes NaN or infinite as soon as one coordinate does, so one check
            // covers all three.
            Assert.True(float.IsFinite(rabbit.Transform.Position.Length()));
        }
    }

    /// <summary>
    /// The loading has to be finished before the figure can be shown, hence the Wait.
    /// </summary>
    private Animator Show(string id, Form form = Form.Male)
    {
        Figures.Load(id, form).Wait();
        return Figures.Show(world.Create(id), id, form);
    }

    private void Advance(int frames)
    {
        for (var i = 0; i < frames; i++) world.System<AnimationStage>().Advance(Frame);
    }
}
