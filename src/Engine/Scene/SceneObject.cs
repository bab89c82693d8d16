namespace Halvorn.Engine.Scene;

/// <summary>
/// A named thing of the world with a place, children and components. Only <see cref="World"/> and other objects create it.
/// </summary>
public sealed class SceneObject
{
    private readonly List<SceneObject> children = [];
    private readonly List<Component> components = [];
    private bool activeSelf = true;
    private int layer;

    internal SceneObject(World world, string name, SceneObject? parent)
    {
        (World, Name, Parent) = (world, name, parent);
        Transform = new Transform(this);
        Siblings.Add(this);
        Active = parent?.Active ?? true;
        if (parent is not null) (layer, Tag) = (parent.Layer, "");
        Transform.Moved();
    }

    public World World { get; }
    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>The number of its layer; <see cref="Layers"/> knows the names.</summary>
    public int Layer
    {
        get => layer;
        set { layer = value; TellChanged(); }
    }

    /// <summary>
    /// Its layer has changed, or its place in the world for the first time since it was last read. So what stands still costs nothing.
    /// </summary>
    internal event Action? Changed;

    public Transform Transform { get; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => children;
    public IReadOnlyList<Component> Components => components;

    /// <summary>False from the moment at which it is destroyed. Ask by <see cref="Existence.Exists(SceneObject?)"/>.</summary>
    public bool Destroyed { get; private set; }

    /// <summary>Its own switch and that of everything above it.</summary>
    public bool Active { get; private set; }

    /// <summary>Its own switch alone.</summary>
    public bool ActiveSelf
    {
        get => activeSelf;
        set
        {
            if (activeSelf == value || Destroyed) return;
            activeSelf = value;
            Settle();
            Parent?.ChildrenChanged();
        }
    }

    public int Index
    {
        get => Siblings.IndexOf(this);
        set
        {
            Siblings.Remove(this);
            Siblings.Insert(Math.Clamp(value, 0, Siblings.Count), this);
            Parent?.ChildrenChanged();
        }
    }

    private List<SceneObject> Siblings => Parent?.children ?? World.RootList;

    public SceneObject Create(string name)
    {
        var child = new SceneObject(World, name, this);
        ChildrenChanged();
        return child;
    }

    /// <summary>Makes this object and all below it once more, in the same place of another parent.</summary>
    public SceneObject Copy(SceneObject? parent) => Copies.Make(this, parent);

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Join(this);
        components.Add(component);
        component.Settle();
        return component;
    }

    /// <summary>Hangs it below another object, or at the top of the world.</summary>
    /// <param name="keepPlace">It stays where it is in the world; otherwise its local place counts under the new parent.</param>
    public void MoveTo(SceneObject? parent, bool keepPlace = true)
    {
        if (parent == Parent) return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this) throw new InvalidOperationException($"\"{Name}\" can't hang below itself.");

        var place = Transform.ToWorld;
        var before = Parent;
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        if (keepPlace) Transform.Keep(place);
        else Transform.Moved();
        Settle();
        before?.ChildrenChanged();
        parent?.ChildrenChanged();
    }

    /// <summary>It is gone for everyone at once, and cleared away at the end of the frame.</summary>
    public void Destroy()
    {
        if (Destroyed) return;
        World.Bury(this);
        MarkDestroyed();
    }

    public T? Find<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.Destroyed) return found;
        return null;
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.Find<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first one on this object or below it, in the order of the children.</summary>
    public T? FindBelow<T>(bool hidden = false) where T : class
    {
        if (!hidden && !Active) return null;
        if (Find<T>() is { } own) return own;
        foreach (var child in children)
            if (child.FindBelow<T>(hidden) is { } found) return found;
        return null;
    }

    public IEnumerable<T> FindAllBelow<T>(bool hidden = false) where T : class
    {
        // One walk for all of them: thousands of objects lie below a park.
        var open = new Stack<SceneObject>();
        open.Push(this);
        while (open.TryPop(out var at))
        {
            if (!hidden && !at.Active) continue;
            foreach (var component in at.components)
                if (component is T found && !component.Destroyed) yield return found;
            for (var next = at.children.Count - 1; next >= 0; next--) open.Push(at.children[next]);
        }
    }

    /// <summary>The object of this name below, by its own name or by a path with slashes.</summary>
    public SceneObject? Child(string path)
    {
        SceneObject? at = this;
        foreach (var name in path.Split('/')) at = at?.children.Find(child => child.Name == name && !child.Destroyed);
        return at;
    }

    public void SetLayer(int layer, bool below = true)
    {
        Layer = layer;
        if (!below) return;
        foreach (var child in children) child.SetLayer(layer);
    }

    public override string ToString() => Parent is null ? Name : $"{Parent}/{Name}";

    internal void TellChanged() => Changed?.Invoke();

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>Clears it away for good: what is below first.</summary>
    internal void End()
    {
        foreach (var child in new Snapshot<SceneObject>(children)) child.End();
        foreach (var component in new Snapshot<Component>(components)) component.End();
        Siblings.Remove(this);
        if (Parent is { Destroyed: false } parent) parent.ChildrenChanged();
    }

    private void MarkDestroyed()
    {
        Destroyed = true;
        foreach (var component in new Snapshot<Component>(components)) component.MarkDestroyed();
        foreach (var child in new Snapshot<SceneObject>(children)) child.MarkDestroyed();
        Active = false;
    }

    /// <summary>Brings components and children in line with the switches above them.</summary>
    private void Settle()
    {
        var active = activeSelf && !Destroyed && (Parent?.Active ?? true);
        if (Active == active) return;
        Active = active;
        foreach (var component in new Snapshot<Component>(components)) component.Settle();
        foreach (var child in new Snapshot<SceneObject>(children)) child.Settle();
    }

    private void ChildrenChanged()
    {
        foreach (var component in new Snapshot<Component>(components)) component.TellChildrenChanged();
    }
}
