/*
 * Sets three models in nine materials side by side, a column for each material and a row for each
 * model. Open loads the meshes, waiting for each, and places them on a mown field before a fixed
 * camera. The two ghost materials also get marked cells under their models. The helpers below
 * build the materials and the one mesh that all marks share.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Gallery;

/// <summary>One model in all the looks that a material can give it.</summary>
public sealed class MaterialsPage : IPage
{
    /// <summary>
    /// These names also decide which models get marks and in which colour.
    /// </summary>
    private const string Free = "free", Taken = "taken";

    public void Open(Host host, SceneObject root)
    {
        root.Create("ground").Add(new Ground(32, 32, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52) { Mown = true }));
        var camera = root.Create("camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(16, 13, -5);
        camera.Transform.LookAt(new Vector3(16, 0, 16.5f));

        Material[] materials =
        [
            Material.Plain, Ghost(Free, 0x7DE05A), Ghost(Taken, 0xF2553D), Made("rim", MaterialProperty.Rim, 1),
            Made("outline", MaterialProperty.Outline, 1), Made("grey", MaterialProperty.Grey, 1), Made("dirt", MaterialProperty.Dirt, 0.6f),
            Made("scratches", MaterialProperty.Scratches, 0.7f), Made("built", MaterialProperty.Built, 0.5f),
        ];
        var models = host.World.System<ModelStore>();
        Mesh[] meshes = [models.Figures.Load("animal_lion", Form.Female).Result, models.Load("deco_special_fennec").Result, models.Load("deco_tree_apple").Result];
        var mark = Mark();
        for (var i = 0; i < materials.Length; i++)
        for (var row = 0; row < meshes.Length; row++)
        {
            var model = root.Create(materials[i].Name).Add(new ModelRenderer { Mesh = meshes[row], Material = materials[i] });
            // Columns are 2 apart and rows 3: the last material stands at x = 8.5 + 8 * 2 = 24.5.
            model.Transform.LocalPosition = new Vector3(8.5f + i * 2, 0, 11.5f + row * 3);
            model.Transform.Yaw = 215;
            if (materials[i].Name is not (Free or Taken)) continue;
            for (var cell = 0; cell < 4; cell++)
            {
                var tile = root.Create("mark").Add(new ModelRenderer { Mesh = mark, Material = OnCell(materials[i].Name == Free) });
                // Four tiles make a square of 2 by 2 around the model: for the first row z runs
                // from 10.5 to 12.5, with the model at 11.5. The small height keeps them from
                // lying in the same plane as the ground.
                tile.Transform.LocalPosition = new Vector3(7.5f + i * 2 + cell % 2, 0.02f, 10.5f + row * 3 + cell / 2);
            }
        }
    }

    private static Material Made(string name, string property, float value)
    {
        var material = new Material(name);
        material.Set(property, value);
        return material;
    }

    private static Material Ghost(string name, Paint colour)
    {
        var material = new Material(name, Blending.Ghost);
        // The last argument is the strength: white at 0.75, and below it the covering colour at
        // 0.45.
        material.Set(MaterialProperty.Colour, 0xFFFFFF, 0.75f);
        material.Set(MaterialProperty.Cover, colour, 0.45f);
        return material;
    }

    private static Material OnCell(bool free)
    {
        var material = new Material("cell", Blending.Mark);
        material.Set(MaterialProperty.Colour, free ? 0x6BD94A : 0xF0503A, 0.55f);
        return material;
    }

    /// <summary>
    /// A flat square just short of one cell, so that neighbouring tiles keep a gap of 0.1.
    /// </summary>
    private static Mesh Mark() => new(
        "mark",
        [.. new[] { (0.05f, 0.05f), (0.05f, 0.95f), (0.95f, 0.95f), (0.95f, 0.05f) }
            .Select(at => new Vertex(new Vector3(at.Item1, 0, at.Item2), Vector3.UnitY, Vector3.One))],
        [0, 1, 2, 0, 2, 3]);
}
