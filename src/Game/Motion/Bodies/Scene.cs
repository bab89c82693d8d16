/*
 * Keeps the lists of bodies and obstacles and the contacts that link them. A contact sits in the
 * lists of both parties, so Contacts and OperateOnContacts count it only at the body it names as
 * its Body. A derived scene looks for new contacts in UpdateContacts and can call ValidateContacts
 * first to drop those that have ended. Removing a body or an obstacle ends its contacts too, so
 * the other party doesn't hold on to it.
 */
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Holds the bodies and obstacles that can touch each other; how contacts and places are found is left to its kind.</summary>
/// <remarks>A query tests as it is walked, bodies first, and yields those that have every flag of the mask.</remarks>
public abstract class Scene : ISimulationTarget
{
    public List<Body> Bodies { get; } = [];
    public List<IBarricadeProvider> Barricades { get; } = [];
    public IEnumerable<Contact> Contacts => Bodies.SelectMany(body => body.Contacts.Where(contact => contact.Body == body));

    public virtual void Add(Body body) => Bodies.Add(body);
    public virtual void Add(IBarricadeProvider barricadeProvider) => Barricades.Add(barricadeProvider);

    public virtual bool Remove(Body body)
    {
        if (!Bodies.Remove(body)) return false;
        EndContacts(body);
        return true;
    }

    public virtual void Remove(IBarricadeProvider barricadeProvider)
    {
        Barricades.Remove(barricadeProvider);
        EndContacts(barricadeProvider);
        // Contacts with a rectangle are held by its sides, so clearing only the obstacle's own
        // list would leave them standing.
        foreach (var barricade in barricadeProvider.Barricades) EndContacts(barricade);
    }

    /// <summary>
    /// The action must not begin or end contacts: a list that changes during its foreach makes the
    /// walk throw.
    /// </summary>
    public void OperateOnContacts(Action<Contact> action)
    {
        foreach (var body in Bodies)
        foreach (var contact in body.Contacts)
            if (contact.Body == body) action(contact);
    }

    public abstract void UpdateContacts();

    public void ValidateContacts()
    {
        // Walked from the end because Validate may remove the contact at i, which shifts only
        // those already visited.
        foreach (var body in Bodies)
        for (var i = body.Contacts.Count - 1; i >= 0; i--)
        {
            // A contact whose IsValid throws stays in the list, and the rest are still checked.
            try
            {
                body.Contacts[i].Validate();
            }
            catch (Exception failure)
            {
                Log.Warning($"A contact could not be validated: {failure.Message}");
            }
        }
    }

    public abstract IEnumerable<T> Query<T>(StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<T> Query<T>(Vector2D position, StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<T> Query<T>(Rectangle2D aabb, StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<T> Query<T>(Vector2D position, float radius, StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<T> Query<T>(LineSegment2D ray, StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<T> Query<T>(LineSegment2D ray, float radius, StaticCrowdixFlags mask) where T : Collidable;
    public abstract IEnumerable<IBarricadeProvider> QueryBarricades(Vector2D position, float radius);
    public abstract IEnumerable<Body> QueryBodies(Vector2D position, float radius);

    // Unlike the queries, these two leave no garbage.
    public abstract bool AnyBarricadeAt(Vector2D position, float radius);
    public abstract bool AnyBodyAt(Vector2D position, float radius, Body? except = null);

    private static void EndContacts(ICollidable collidable)
    {
        for (var i = collidable.Contacts.Count - 1; i >= 0; i--) collidable.Contacts[i].Remove();
    }
}
