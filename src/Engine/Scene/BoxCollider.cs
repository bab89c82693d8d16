namespace Halvorn.Engine.Scene;

/// <summary>A box along the axes of its object.</summary>
public class BoxCollider : Collider
{
    /// <summary>In the space of the object.</summary>
    public Bounds Box
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    } = new(new(-0.5f), new(0.5f));

    /// <summary>The box along the axes of the world that holds it.</summary>
    public Bounds WorldBounds => Box.Placed(Transform.ToWorld);

    protected override Bounds? Extent => Box;

    protected override float? HitLocal(Ray ray) => Box.Hit(ray);
}
