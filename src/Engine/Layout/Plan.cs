using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>How to build a scene object with its components and all below it.</summary>
internal sealed class Plan(string name)
{
    public List<Blueprint> Components { get; } = [];
    public List<Plan> Children { get; } = [];

    /// <summary>Which of its components is a view model; -1: none.</summary>
    public int Owner { get; set; } = -1;

    public bool Shown { get; set; } = true;

    /// <summary>What makes it known to others. Each gets the object and the nearest view model above it.</summary>
    public List<Action<SceneObject, Component?, Site>> Ties { get; } = [];

    /// <summary>Builds it switched off: nothing may come to life before all of it stands.</summary>
    public SceneObject Build(SceneObject above, Component? owner, Site site)
    {
        var thing = above.Create(name);
        thing.ActiveSelf = false;
        foreach (var component in Components) thing.Add((Component)component.Make(site));
        foreach (var tie in Ties) tie(thing, owner, site);
        if (Owner >= 0) owner = thing.Components[Owner];
        foreach (var child in Children) child.Build(thing, owner, site).ActiveSelf = child.Shown;
        return thing;
    }
}
