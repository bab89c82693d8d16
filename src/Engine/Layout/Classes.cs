using System.Reflection;

namespace Halvorn.Engine.Layout;

/// <summary>The classes that content files may name. Each assembly that has some adds itself.</summary>
public static class Classes
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Assemblies = [];
    private static readonly Dictionary<string, List<Type>> Named = [];

    static Classes() => Add(typeof(Classes).Assembly);

    public static void Add(Assembly assembly)
    {
        lock (Gate)
        {
            if (!Assemblies.Add(assembly)) return;
            foreach (var type in assembly.GetTypes())
            {
                if (!type.IsVisible || type.IsAbstract || type.ContainsGenericParameters || type.GetConstructor([]) is null) continue;
                if (!Named.TryGetValue(type.Name, out var same)) Named[type.Name] = same = [];
                same.Add(type);
            }
        }
    }

    /// <summary>The class of this name that is of a kind. None if there is none, or more than one.</summary>
    internal static Type? Find(string name, Type kind)
    {
        lock (Gate)
        {
            if (!Named.TryGetValue(name, out var types)) return null;
            var fitting = types.Where(type => type.IsAssignableTo(kind)).Take(2).ToArray();
            return fitting.Length == 1 ? fitting[0] : null;
        }
    }
}
