/*
 * Finds contacts and answers queries by plain scans over the scene's two lists. UpdateContacts
 * first drops ended contacts, then tries pairs of bodies, then bodies against obstacles. The
 * generic queries narrow the one that takes only a mask and run lazily, so the lists must not
 * change while a result is walked.
 */
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>A scene that tests everything against everything: for the handful in one enclosure nothing is faster.</summary>
public class SimpleScene : Scene
{
    public override void UpdateContacts()
    {
        // A contact that has just ended must be gone before HasContact is asked, or it would hold
        // back a new one.
        ValidateContacts();

        // With three bodies this tests 0-1, 0-2 and 1-2, so no pair comes twice and no body meets
        // itself.
        for (var i = 0; i < Bodies.Count; i++)
        for (var j = i + 1; j < Bodies.Count; j++)
        {
            Body first = Bodies[i], second = Bodies[j];
            if (BodyBodyContact.OverlapXY(first, second) && !first.HasContact(second)) BodyBodyContact.Create(first, second);
        }

        foreach (var body in Bodies)
        foreach (var provider in Barricades)
        {
            // An obstacle offers at most one side here, though an older contact with another side
            // may last beside it.
            if (provider.GetContactingBarricade(body) is { } barricade && !body.HasContact(barricade))
                BodyBarricadeContact.Create(body, barricade);
        }
    }

    /// <summary>
    /// A mask of None lets everything of type T through, since HasFlag(None) is true.
    /// </summary>
    public override IEnumerable<T> Query<T>(StaticCrowdixFlags mask) =>
        Bodies.OfType<T>().Concat(Barricades.OfType<T>()).Where(each => each.Flags.HasFlag(mask));

    public override IEnumerable<T> Query<T>(Vector2D position, StaticCrowdixFlags mask) =>
        Query<T>(mask).Where(each => each.Overlaps(position));

    public override IEnumerable<T> Query<T>(Rectangle2D aabb, StaticCrowdixFlags mask) => Query<T>(mask).Where(each => each.Overlaps(aabb));

    public override IEnumerable<T> Query<T>(Vector2D position, float radius, StaticCrowdixFlags mask) =>
        Query<T>(mask).Where(each => each.Overlaps(position, radius));

    public override IEnumerable<T> Query<T>(LineSegment2D ray, StaticCrowdixFlags mask) => Query<T>(ray, 0, mask);

    public override IEnumerable<T> Query<T>(LineSegment2D ray, float radius, StaticCrowdixFlags mask) =>
        Query<T>(mask).Where(each => each.Overlaps(ray, radius));

    public override IEnumerable<IBarricadeProvider> QueryBarricades(Vector2D position, float radius) =>
        Barricades.Where(provider => provider.Overlaps(position, radius));

    public override IEnumerable<Body> QueryBodies(Vector2D position, float radius) => Bodies.Where(body => body.Overlaps(position, radius));

    public override bool AnyBarricadeAt(Vector2D position, float radius)
    {
        foreach (var provider in Barricades)
            if (provider.Overlaps(position, radius)) return true;
        return false;
    }

    /// <summary>
    /// With except, a body can test its own place without finding itself.
    /// </summary>
    public override bool AnyBodyAt(Vector2D position, float radius, Body? except = null)
    {
        foreach (var body in Bodies)
            if (body != except && body.Overlaps(position, radius)) return true;
        return false;
    }
}
