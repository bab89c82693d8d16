using System.Reflection;
using Halvorn.Engine.Scene;

namespace Marvet.Extensions;

/// <summary>Copies of components.</summary>
public static class ComponentExtension
{
    /// <summary>Adds one of the same class to an object. It has the same public fields and properties before it is created.</summary>
    public static T CopyComponent<T>(this T component, SceneObject destination) where T : Component
    {
        var copy = (T)Copies.Of(component);
        foreach (var field in component.GetType().GetAllFields()) field.SetValue(copy, field.GetValue(component));
        return destination.Add(copy);
    }

    /// <summary>The public fields of its instances: its own, then those of its bases.</summary>
    public static IEnumerable<FieldInfo> GetAllFields(this Type? type) => type is null
        ? []
        : type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly).Concat(type.BaseType.GetAllFields());
}
