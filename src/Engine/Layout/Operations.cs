using System.Reflection;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Layout;

/// <summary>
/// Calls by name, from a thing up to who owns it. They reach only what is marked as an <see cref="OperationAttribute"/>, and whoever takes
/// all of them as an <see cref="IInvoke"/>.
/// </summary>
public static class Operations
{
    /// <summary>Calls it on the nearest component, on this object or above, that has an operation of that name.</summary>
    /// <param name="arguments">The operation gets the first one that it can take, if it takes any.</param>
    /// <returns>False if nobody has it.</returns>
    public static bool Call(this SceneObject from, string name, params ReadOnlySpan<object?> arguments)
    {
        for (var at = from; at is not null; at = at.Parent)
            foreach (var component in at.Components)
                if (!component.Destroyed && component.Call(name, arguments)) return true;
        return false;
    }

    /// <returns>False if the component has no operation of that name.</returns>
    public static bool Call(this Component component, string name, params ReadOnlySpan<object?> arguments)
    {
        try
        {
            if (component is IInvoke all) all.Invoke(name, [.. arguments.ToArray().OfType<object>()]);
            else if (Members.Of(component.GetType()).Operation(name) is not { } operation) return false;
            else operation.Invoke(component, BindingFlags.DoNotWrapExceptions, null, Taken(operation, arguments), null);
        }
        catch (Exception error) { Log.Exception(error); }
        return true;
    }

    private static object?[] Taken(MethodInfo operation, ReadOnlySpan<object?> arguments)
    {
        if (operation.GetParameters() is not [var parameter]) return [];
        foreach (var argument in arguments)
            if (parameter.ParameterType.IsInstanceOfType(argument)) return [argument];
        return [parameter.HasDefaultValue ? parameter.DefaultValue : null];
    }
}
