using System.Reflection;

namespace Halvorn.Engine.Device;

/// <summary>What this program is called, as set once for the whole build.</summary>
public static class Product
{
    public static string Name { get; } = typeof(Product).Assembly.GetCustomAttribute<AssemblyProductAttribute>()!.Product;

    /// <summary>Three numbers with dots between them.</summary>
    public static string Version { get; } = typeof(Product).Assembly.GetName().Version!.ToString(3);

    /// <summary>Tells it from all other programs.</summary>
    public static string Id { get; } = $"halvorn.{Name.ToLowerInvariant()}";

    /// <summary>It was built for testers and not for players.</summary>
    public static bool Debug { get; } = typeof(Product).Assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration is "Debug";
}
