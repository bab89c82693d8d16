using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Tests.Game.Motion;

public sealed class BodyTests
{
    private const float Step = 1f / 30;

    private readonly SimpleScene scene = new();

    [Theory]
    [InlineData(1, 10.85081f)]
    [InlineData(0.1f, 6.5f)]
    [InlineData(0, 5)]
    public void Drag_is_the_mean_over_the_step(float speed, float drag) => Near.Equal(drag, Add(0, 0, new(0, speed)).GetLinearDrag(Step));

    [Fact]
    public void A_push_off_the_centre_moves_and_turns_unless_the_body_is_busy()
    {
        Body free = Add(0, 0), busy = Add(0, 0);
        busy.IgnoreExternal = true;
        foreach (var body in scene.Bodies)
        {
            body.ApplyExternalForce(new(1, 0), new(0, 30));
            body.StartTimeStep(0.5f);
            body.SubStep(0.1f);
            body.FinishTimeStep();
        }

        Near.Equal(new(0, 1), free.ExternalImpulseAccu);
        Near.Equal(new(0, 0.075f), free.Center);
        Near.Equal(0.075f, free.RotationRadian);
        Assert.Equal((Vector2D.Zero, Vector2D.Zero), (busy.Center, busy.ExternalImpulseAccu));
    }

    [Theory]
    [InlineData(2.5f, 0, 0)]
    [InlineData(2.1f, 1, 0)]
    [InlineData(2, 1, 312.5f)]
    [InlineData(1.6f, 1, 2500)]
    [InlineData(0.5f, 1, 2500)]
    public void Shells_give_way_before_they_push(float distance, int contacts, float force)
    {
        Body left = Add(0, 0), right = Add(distance, 0);
        scene.UpdateContacts();
        scene.OperateOnContacts(contact => contact.ApplyPenaltyForces());
        Assert.Equal(contacts, scene.Contacts.Count());
        Near.Equal(new(-force, 0), left.Force);
        Near.Equal(new(force, 0), right.Force);
    }

    [Fact]
    public void A_barricade_pushes_brakes_and_bounces()
    {
        var body = Add(0, 1.4f, new(0, -2));
        var contact = BodyBarricadeContact.Create(body, new(new(), new(-5, 0), new Vector2D(5, 0)));
        contact.ApplyPenaltyForces();
        Near.Equal(new(0, 312.5f + 250), body.Force);

        contact.Collide();
        contact.Collide();
        Near.Equal(new(0, 1), body.Velocity);
    }

    [Theory]
    [InlineData(1, -0.25f)]
    [InlineData(-1, -1)]
    public void Only_bodies_that_close_in_bounce(float before, float after)
    {
        Body left = Add(0, 0, new(before, 0)), right = Add(1.6f, 0, new(-before, 0));
        BodyBodyContact.Create(left, right).Collide();
        Near.Equal(new(after, 0), left.Velocity);
        Near.Equal(new(-after, 0), right.Velocity);
    }

    [Fact]
    public void Bodies_on_the_same_spot_are_parted_and_the_lighter_gives_way_more()
    {
        Body light = Add(3, 3, Vector2D.One), heavy = new(new(0.8f, 1.2f, 300), new(3, 3), 0);
        var contact = BodyBodyContact.Create(light, heavy);
        contact.Collide();
        contact.ResolveIntersection();
        Assert.False(light.Velocity.IsVoid || heavy.Velocity.IsVoid || contact.IsIntersecting());
        Near.Equal(1.2001f, light.Center.Distance(new(3, 3)));
    }

    [Fact]
    public void Contacts_last_as_long_as_their_parties_touch()
    {
        Body a = Add(0, 0), b = Add(1, 0), c = Add(0, 1), far = Add(9, 9);
        scene.UpdateContacts();
        scene.UpdateContacts();
        Assert.Equal([(a, b), (a, c), (b, c)], Pairs());

        (b.Center, far.Center) = (new(9, 9), new(0, -2));
        scene.UpdateContacts();
        Assert.Equal([(a, c), (a, far)], Pairs());
        Assert.Empty(b.Contacts);

        IEnumerable<(Body, Body)> Pairs() => scene.Contacts.Select(contact => (contact.Body, (Body)contact.Other));
    }

    [Fact]
    public void What_leaves_the_scene_stops_pushing_at_once()
    {
        Body stays = Add(0, 0), leaves = Add(1, 0);
        scene.Add(new RectBarricadeProvider(new(0, 1, 4, 2), new()));
        scene.Add(new Barricade(new(), new(-1, -5, -1, 5)));
        scene.UpdateContacts();
        Assert.Equal(3, stays.Contacts.Count);

        scene.Remove(leaves);
        foreach (var provider in scene.Barricades.ToList()) scene.Remove(provider);
        Assert.Empty(stays.Contacts.Concat(leaves.Contacts));
    }

    [Fact]
    public void Queries_choose_by_kind_flags_and_place()
    {
        var body = Add(0, 0);
        var fence = new Barricade(BarricadeDescriptions.Fence, new(1, -5, 1, 5));
        var box = new RectBarricadeProvider(new(1, 0, 8, 8), new());
        scene.Add(fence);
        scene.Add(box);

        Assert.Equal([body, fence, box], scene.Query<Collidable>(new Vector2D(1, 0), StaticCrowdixFlags.None));
        Assert.Equal([fence], scene.Query<Collidable>(StaticCrowdixFlags.Barricade | StaticCrowdixFlags.Impassable));
        Assert.Equal([fence], scene.Query<Barricade>(new Vector2D(1, 0), StaticCrowdixFlags.Barricade));
        Assert.Equal([body], scene.Query<Collidable>(new LineSegment2D(-5, 1, -0.5f, 0.9f), StaticCrowdixFlags.None));
        Assert.Equal([box], scene.QueryBarricades(new(9.5f, 4), 0.1f));
        Assert.False(scene.AnyBarricadeAt(new(5, 4), 0.1f));
        Assert.Equal((true, false), (scene.AnyBodyAt(new(2, 0), 1), scene.AnyBodyAt(new(2, 0), 1, except: body)));
    }

    private Body Add(float x, float y, Vector2D velocity = default)
    {
        var body = new Body(new(0.8f, 1.2f, 100), new(x, y), 0) { Velocity = velocity };
        scene.Add(body);
        return body;
    }
}
