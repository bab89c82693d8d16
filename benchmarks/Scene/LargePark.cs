/*
 * Builds a scene for measuring: a ground of 6 by 6 lots, 96 units a side, filled lot by lot and
 * then with visitors, and a camera that looks down at its middle. The constructor does it all;
 * BuildLot and AddVisitor place what stands through Stand and what moves through Walk, as objects
 * below one root. Loading blocks, so the meshes and figures are there when the constructor
 * returns. Both draw from one random generator, so the order of the calls decides the layout.
 */
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Benchmarks.Scene;

/// <summary>A park as large as players build them: enclosures in a grid of paths, with 3,000 things, 150 animals and 100 visitors.</summary>
internal sealed class LargePark
{
    private const int Lots = 6, Lot = 16, Animals = 150, Visitors = 100;

    private static readonly GroundKind
        Grass = new(GroundStyle.Soil, 0x67A340, 0x8DBD52) { Mown = true },
        Savanna = new(GroundStyle.Soil, 0xDFB46A, 0xF2D48E) { Accent = 0xB9BC55, Patches = 0.8f },
        Pond = new(GroundStyle.Water, 0x8FE3D6, 0x2F9FC4) { Accent = 0xC9F7EE },
        Slabs = new(GroundStyle.Slabs, 0xDDB88A, 0xEFD3AA) { Accent = 0xDFA587, Kerb = true };

    private readonly ModelStore models = new(new MeshStore());
    /// <summary>
    /// The fixed seed repeats the same numbers in each run, so results stay comparable; an added
    /// draw moves whatever is placed by chance after it.
    /// </summary>
    private readonly Random chance = new(3);
    private readonly SceneObject root;
    private readonly Ground ground;

    public LargePark(World world)
    {
        root = world.Create("park");
        ground = root.Create("ground").Add(new Ground(Lots * Lot, Lots * Lot, Grass));
        // z * Lots is a multiple of 3, so the kind comes down to x % 3: lots of the same kind form
        // stripes along z.
        for (var x = 0; x < Lots; x++)
        for (var z = 0; z < Lots; z++)
            BuildLot(x * Lot, z * Lot, (x + z * Lots) % 3);
        for (var i = 0; i < Visitors; i++) AddVisitor(i);

        Camera = world.Create("camera").Add<CameraView>();
        Camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(22 * MathF.PI / 180, 37 * MathF.PI / 180, 0);
        Look(new Vector3(Lots * Lot / 2f, 0, Lots * Lot / 2f), 28);
    }

    public CameraView Camera { get; }

    /// <summary>Things that stand still.</summary>
    public int Things { get; private set; }

    /// <summary>
    /// Steps back from the point along the camera's present forward direction, so the rotation has
    /// to be set first and stays as it is.
    /// </summary>
    public void Look(Vector3 at, float distance) => Camera.Transform.Position = at - Camera.Transform.Forward * distance;

    /// <summary>
    /// Kind 0 has a pond on plain grass behind a mountain fence, kind 1 savanna alone, kind 2
    /// savanna with a pond. Each lot adds 44 fence pieces, 12 scattered things, 24 pieces of
    /// furniture and a shop: 81, or 2,916 in the 36 lots.
    /// </summary>
    private void BuildLot(int x, int z, int kind)
    {
        // Paves two sides of the lot; the strips of the next lots close the other two, so the
        // park's far edges have none.
        ground.Lay(GroundLayer.Paving, Slabs, x, z, Lot, 2);
        ground.Lay(GroundLayer.Paving, Slabs, x, z, 2, Lot);
        var fence = Load(kind == 0 ? "fence_mountain" : "fence_grass");
        // Eleven pieces a side, with centres from 4.5 to 14.5, enclose the square from 4 to 15,
        // which the savanna floor fills exactly.
        for (var i = 0; i < 11; i++)
        {
            Stand(fence, x + 4.5f + i, z + 4, 0);
            Stand(fence, x + 4.5f + i, z + 15, 180);
            Stand(fence, x + 4, z + 4.5f + i, 90);
            Stand(fence, x + 15, z + 4.5f + i, -90);
        }
        if (kind > 0) ground.Lay(GroundLayer.Floor, Savanna, x + 4, z + 4, 11, 11);
        if (kind != 1) ground.Lay(GroundLayer.Floor, Pond, x + 7, z + 7, 4, 3);

        string[] trees = ["oak", "cherry", "acacia", "fir", "birch", "bush", "rock", "palm"];
        for (var i = 0; i < 12; i++)
            Stand(Load($"scatter_{trees[(i + kind) % trees.Length]}"), x + 5 + 9 * chance.NextSingle(), z + 12 + 2 * chance.NextSingle(), i * 50);
        string[] furniture = ["deco_lantern_garden", "deco_flower_tulip", "deco_bench_wood", "scenery_hedge", "building_waste_bin_small", "deco_bush_box"];
        for (var i = 0; i < 12; i++)
        {
            Stand(Load(furniture[i % furniture.Length]), x + 3 + i, z + 2.6f, 180);
            Stand(Load(furniture[(i + 3) % furniture.Length]), x + 2.6f, z + 3 + i, 270);
        }
        string[] shops = ["building_store_snack_small", "building_store_drink_small", "building_store_ice_small", "deco_fountain_small"];
        Stand(Load(shops[(x / Lot + z / Lot) % shops.Length]), x + 3.3f, z + 3.3f, 225);

        string[] species = ["lion", "zebra", "elephant", "giraffe", "panda", "fennec", "tiger"];
        // A column counts 3 and a row 1: lot (1, 0) gets the giraffe, and lot (2, 1) the lion
        // again, as 7 % 7 is 0.
        var animal = "animal_" + species[(x / Lot * 3 + z / Lot) % species.Length];
        // The quotient is 150 / 36 = 4.17 as a float, so i runs from 0 to 4: five animals a lot,
        // 180 in all.
        for (var i = 0; i < Animals / (float)(Lots * Lots); i++) Walk(animal, new(x + 6 + 8 * chance.NextSingle(), z + 6 + 8 * chance.NextSingle()));
    }

    private void AddVisitor(int number)
    {
        var along = chance.NextSingle() * Lots * Lot;
        // The start of a lot plus 0.5 to 1.5 puts the visitor on a strip of paving, which is 2
        // wide. Even numbers take it as z, odd ones as x.
        var across = chance.Next(Lots) * Lot + 0.5f + chance.NextSingle();
        Walk($"visitor_{number % 16 + 1:00}", number % 2 == 0 ? new(along, across) : new(across, along));
    }

    private Mesh Load(string name) => models.Load(name).Result;

    private void Stand(Mesh mesh, float x, float z, float turn)
    {
        Place(mesh, x, z, turn, 1);
        Things++;
    }

    /// <summary>Somebody who walks in circles.</summary>
    private void Walk(string id, Vector2 at)
    {
        var walker = root.Create(id);
        walker.Transform.LocalPosition = new Vector3(at.X, 0, at.Y);
        walker.Transform.Yaw = chance.NextSingle() * 360;
        models.Figures.Load(id).Wait();
        models.Figures.Show(walker, id).Drive = new Drive(Velocity: 1, Direction: 0.2f);
    }

    private ModelRenderer Place(Mesh mesh, float x, float z, float turn, float size)
    {
        var thing = root.Create(mesh.Name);
        thing.Transform.LocalPosition = new Vector3(x, 0, z);
        thing.Transform.LocalScale = new Vector3(size);
        thing.Transform.Yaw = turn;
        return thing.Add(new ModelRenderer { Mesh = mesh });
    }
}
