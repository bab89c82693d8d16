using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>A triangle of each surface that drivers have to learn by itself.</summary>
internal static class Swatches
{
    /// <summary>The spots stand for all patterns that coats have.</summary>
    private static readonly (Pattern Pattern, float Sway)[] Surfaces =
        [(Pattern.None, 0), (Pattern.Facets, 0), (Pattern.Leaves, 0), (Pattern.Leaves, 1), (Pattern.Spots, 0)];

    public static void Hang(SceneObject at)
    {
        foreach (var (pattern, sway) in Surfaces)
        {
            Vertex[] corners = [Corner(0, 0), Corner(0, 1), Corner(1, 0)];
            at.Create($"{pattern}").Add(new ModelRenderer
            {
                Mesh = new Mesh($"{pattern}", corners, [0, 1, 2, 2, 1, 0]) { Markings = new(pattern, 0xFFFFFF, 1), Sway = sway },
            });
        }

        static Vertex Corner(float x, float y) => new(new(x, y, 0), Vector3.UnitZ, Vector3.One, Marks: 1);
    }
}
