using System.Collections.Concurrent;
using System.Reflection;

namespace Halvorn.Engine.Scene;

/// <summary>Which of the hooks that run in every frame a class of components has, so that the others cost nothing.</summary>
internal sealed record Hooks(bool FixedStep, bool Update, bool LateUpdate)
{
    private static readonly ConcurrentDictionary<Type, Hooks> Known = [];

    public static Hooks Of(Type type) => Known.GetOrAdd(type, static type => new Hooks(
        Overrides(type, nameof(Component.OnFixedStep)),
        Overrides(type, nameof(Component.OnUpdate)),
        Overrides(type, nameof(Component.OnLateUpdate))));

    private static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [typeof(float)])!.DeclaringType != typeof(Component);
}
