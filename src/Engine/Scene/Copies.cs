using System.Collections.Concurrent;
using System.Reflection;

namespace Halvorn.Engine.Scene;

/// <summary>Makes an object once more, with all below it. A component is copied by its public properties.</summary>
public static class Copies
{
    private static readonly ConcurrentDictionary<Type, PropertyInfo[]> Known = [];

    /// <summary>One component once more, still on no object.</summary>
    public static Component Of(Component component)
    {
        var copy = (Component)Activator.CreateInstance(component.GetType())!;
        Fill(copy, component, new() { [component] = copy });
        return copy;
    }

    internal static SceneObject Make(SceneObject original, SceneObject? parent)
    {
        var twins = new Dictionary<object, object>();
        var copy = Shape(original, parent, twins);
        // What points to a part of the copied object points to the same part of the copy.
        foreach (var (one, other) in twins)
            if (one is Component) Fill(other, one, twins);
        foreach (var (one, other) in twins)
            if (one is Component component) ((SceneObject)twins[component.Object]).Add((Component)other);
        foreach (var (one, other) in twins)
            if (one is SceneObject thing && one != original) ((SceneObject)other).ActiveSelf = thing.ActiveSelf;
        copy.ActiveSelf = original.ActiveSelf;
        return copy;
    }

    /// <summary>The objects themselves, still asleep, and their components by themselves.</summary>
    private static SceneObject Shape(SceneObject original, SceneObject? parent, Dictionary<object, object> twins)
    {
        var copy = original.World.Create(original.Name, parent);
        twins[original] = copy;
        copy.ActiveSelf = false;
        (copy.Tag, copy.Layer) = (original.Tag, original.Layer);
        var (from, to) = (original.Transform, copy.Transform);
        (to.LocalPosition, to.LocalRotation, to.LocalScale) = (from.LocalPosition, from.LocalRotation, from.LocalScale);
        foreach (var component in original.Components)
            if (!component.Destroyed) twins[component] = Activator.CreateInstance(component.GetType())!;
        foreach (var child in original.Children)
            if (!child.Destroyed) Shape(child, copy, twins);
        return copy;
    }

    private static void Fill(object copy, object original, Dictionary<object, object> twins)
    {
        foreach (var property in Known.GetOrAdd(copy.GetType(), Settable))
        {
            var value = property.GetValue(original);
            property.SetValue(copy, value is not null && twins.TryGetValue(value, out var twin) ? twin : value);
        }
    }

    private static PropertyInfo[] Settable(Type type) =>
        [.. type.GetProperties().Where(property => property is { GetMethod.IsPublic: true, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0)];
}
