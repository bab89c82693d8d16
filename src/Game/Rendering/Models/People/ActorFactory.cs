using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>
/// Puts together figures that consist of parts to choose from. Below such a figure lie objects whose names end in "_geometry", below these
/// groups, and in each group the parts of which one is worn.
/// </summary>
public static class ActorFactory
{
    /// <returns>The names of the parts that were drawn.</returns>
    public static List<string> RandomizeVariants(SceneObject instance)
    {
        List<string> chosen = [];
        foreach (var parts in Groups(instance))
        {
            var worn = parts[Dice.Shared.Next(parts.Count)];
            foreach (var part in parts) part.ActiveSelf = part == worn;
            chosen.Add(worn.Name);
        }
        return chosen;
    }

    /// <summary>A group of which no part is named shows its first.</summary>
    public static void CustomizeVariantWithPartNames(SceneObject instance, IReadOnlyCollection<string> activePartNames)
    {
        foreach (var parts in Groups(instance))
        {
            foreach (var part in parts) part.ActiveSelf = activePartNames.Contains(part.Name);
            if (!parts.Any(static part => part.ActiveSelf)) parts[0].ActiveSelf = true;
        }
    }

    /// <summary>Replaces all models that are worn by one on the figure's own object, where its animator finds it.</summary>
    public static void MeshBake(SceneObject instance, Material material)
    {
        var models = instance.FindAllBelow<ModelRenderer>().Where(static model => model.Mesh is not null).ToArray();
        Matrix4x4.Invert(instance.Transform.ToWorld, out var back);
        var mesh = MeshJoiner.Join("baked_geometry", models.Select(model => (model.Mesh!, model.Transform.ToWorld * back)));
        foreach (var child in instance.Children.ToArray())
            if (child.FindAllBelow<ModelRenderer>().Any(models.Contains)) child.Destroy();
        var baked = instance.Find<ModelRenderer>() ?? instance.Add<ModelRenderer>();
        (baked.Mesh, baked.Material) = (mesh, material);
    }

    private static IEnumerable<IReadOnlyList<SceneObject>> Groups(SceneObject instance) => instance.Children
        .Where(static child => child.Name.EndsWith("_geometry", StringComparison.Ordinal))
        .SelectMany(static child => child.Children).Select(static group => group.Children).Where(static parts => parts.Count > 0);
}
