using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Scenes;

/// <summary>Searches through an object and all below it, hidden or not: itself first, then each child to its end.</summary>
public static class SceneObjectUtil
{
    public static SceneObject? GetChildByName(this SceneObject top, string name) => top.GetByName(name);

    /// <param name="allowPostfix">Either name may go on where the other ends.</param>
    public static SceneObject? GetByName(this SceneObject top, string name, bool allowPostfix = false)
    {
        if (allowPostfix
            ? top.Name.StartsWith(name, StringComparison.Ordinal) || name.StartsWith(top.Name, StringComparison.Ordinal)
            : top.Name == name) return top;
        // Figures search themselves with each step, so it does without enumerators.
        for (var i = 0; i < top.Children.Count; i++)
            if (top.Children[i].GetByName(name, allowPostfix) is { } found) return found;
        return null;
    }

    public static SceneObject? GetByTag(this SceneObject top, string tag) => All(top).FirstOrDefault(thing => thing.Tag == tag);

    public static void CollectChildrenContainingName(this SceneObject top, string name, List<SceneObject> list) =>
        list.AddRange(All(top).Where(thing => thing.Name.Contains(name, StringComparison.Ordinal)));

    /// <summary>Some camera sees something of it.</summary>
    public static bool IsRendererVisibleRecursive(this SceneObject top) => top.FindAllBelow<ModelRenderer>().Any(model =>
        model is { Enabled: true, Mesh: not null } && top.World.System<RenderStage>().Cameras.Any(view => view.Frustum.Sees(model.Bounds)));

    private static IEnumerable<SceneObject> All(SceneObject top) => top.Children.SelectMany(All).Prepend(top);
}
