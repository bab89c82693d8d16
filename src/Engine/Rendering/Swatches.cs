using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>A triangle of each surface that drivers have to learn by itself, and a spark.</summary>
internal static class Swatches
{
    /// <summary>The spots stand for all patterns that coats have, and one is of glass.</summary>
    private static readonly (Pattern Pattern, float Sway, float Clearness)[] Surfaces =
        [(Pattern.None, 0, 0), (Pattern.None, 0, 0.5f), (Pattern.Facets, 0, 0), (Pattern.Leaves, 0, 0), (Pattern.Leaves, 1, 0), (Pattern.Spots, 0, 0)];

    public static void Hang(SceneObject at)
    {
        at.Create("spark").Add(new ParticleEmitter { Burst = 1, Loops = true });
        foreach (var (pattern, sway, clearness) in Surfaces)
        {
            Vertex[] corners = [Corner(0, 0), Corner(0, 1), Corner(1, 0)];
            at.Create($"{pattern}").Add(new ModelRenderer
            {
                Mesh = new Mesh($"{pattern}", corners, [0, 1, 2, 2, 1, 0]) { Markings = new(pattern, 0xFFFFFF, 1), Sway = sway },
                Clearness = clearness,
            });
        }

        static Vertex Corner(float x, float y) => new(new(x, y, 0), Vector3.UnitZ, Vector3.One, Marks: 1);
    }
}
