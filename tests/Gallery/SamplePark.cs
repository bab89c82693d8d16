/*
 * Builds a whole park in its constructor: first the ground with its paving, then the Place methods
 * fill it area by area. They work through three helpers: Enclose lays a floor and fences it,
 * Figure adds a creature or person with an optional clip, and Put adds a thing that stands still.
 * All share root, models, ground and one seeded source of chance. Loading is waited for, so the
 * park is complete when the constructor returns. Positions are in cells, with the middle at 48,
 * 48.
 */
using System.Numerics;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Gallery;

/// <summary>A zoo on a grid of cells: two avenues that cross at a fountain, an enclosure in each corner, a wood around.</summary>
public sealed class SamplePark
{
    /// <summary>
    /// The side of the ground. Only the ground and the wood follow it; the middle, 48, is written
    /// out elsewhere and would have to be changed too.
    /// </summary>
    private const int Size = 96;

    /// <summary>Places worth a look: the whole, the lions, the pond, the penguins, the square.</summary>
    internal static readonly Tour.Sight[] Sights = [
        new(new(48.5f, 0, 45), 50, 22, 37), new(new(33, 1, 34), 15, 36, 21), new(new(31, 0.5f, 62), 19, 10, 28), new(new(62, 0.5f, 33), 17, -25, 26),
        new(new(48, 1, 47), 21, 30, 26)];

    private static readonly GroundKind
        Snow = new(GroundStyle.Soil, 0xC3D3DD, 0xE4EEF2),
        Pond = new(GroundStyle.Water, 0x8FE3D6, 0x2F9FC4) { Accent = 0xC9F7EE },
        Savanna = new(GroundStyle.Soil, 0xDFB46A, 0xF2D48E) { Accent = 0xB9BC55, Patches = 0.8f },
        Slabs = new(GroundStyle.Slabs, 0xDDB88A, 0xEFD3AA) { Accent = 0xDFA587, Kerb = true };

    private readonly SceneObject root;
    private readonly ModelStore models;
    private readonly Ground ground;
    /// <summary>
    /// The fixed seed makes each park alike. Numbers are drawn in the order of the calls, so one
    /// more draw, or another order of the Place methods, changes the people and trees that come
    /// after.
    /// </summary>
    private readonly Random chance = new(7);

    public SamplePark(SceneObject root)
    {
        (this.root, models) = (root, root.World.System<ModelStore>());
        ground = root.Create("ground").Add(new Ground(Size, Size, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52)
        {
            Mown = true, Growth = [new(models.Load("scatter_grass").Result, 1.2f), new(models.Load("scatter_daisies").Result, 0.2f)],
        }));
        // Two strips, 46 to 50 across and 4 to 92 along, and a square from 41 to 55 over their
        // crossing, all centred on 48.
        ground.Lay(GroundLayer.Paving, Slabs, 46, 4, 4, 88);
        ground.Lay(GroundLayer.Paving, Slabs, 4, 46, 88, 4);
        ground.Lay(GroundLayer.Paving, Slabs, 41, 41, 14, 14);

        PlaceSquare();
        PlaceAvenues();
        PlaceSavanna();
        PlacePond();
        PlaceLions();
        PlacePenguinsAndPandas();
        PlacePeople();
        PlaceWood();
    }

    private void PlaceSquare()
    {
        Put("deco_fountain_small", 48, 48);
        Put("building_store_drink_small", 53, 53);
        Put("building_store_ice_small", 43, 53);
        Put("building_store_souvenir_small", 53, 43, 90);
        Put("building_ticket_office", 52.5f, 30, 90);
        Put("scenery_gate", 48, 24);
        Put("deco_sign_post", 44.5f, 45.2f);
    }

    /// <summary>What lines the four avenues from the square, two cells each: l lamp, b bench, o bin, = flowers, h hedge.</summary>
    private void PlaceAvenues()
    {
        // Each avenue has its direction away from the square and one string for either side, a
        // letter for every two cells, beginning at the square.
        foreach (var (away, right, left) in new (Vector2, string, string)[]
                 { (new(0, 1), "lb==l=b==l=b", "lob==lb==l=="), (new(1, 0), "l=b=l==b=l=b", "lb==l=b=l==b"), (new(0, -1), "l      l=b=l", "lb=ol=b=l==b"), (new(-1, 0), "l==b=l==b=l=", "lob=l=b==l=b") })
            foreach (var (things, side) in new[] { (right, new Vector2(away.Y, -away.X)), (left, new Vector2(-away.Y, away.X)) })
                for (var i = 0; i < things.Length; i++)
                {
                    // Begins 8 cells from the middle, just past the square's edge at 7, and 2.6 to
                    // the side, just off the paving, which ends at 2. On the avenue towards +z the
                    // right side runs from (50.6, 56) to (50.6, 78).
                    var at = new Vector2(48) + away * (8 + 2 * i) + side * 2.6f;
                    // The yaw that points along side, away from the avenue: (1, 0) gives 90, (0,
                    // 1) gives 0.
                    var turn = MathF.Atan2(side.X, side.Y) * 180 / MathF.PI;
                    var thing = things[i] switch { 'l' => "deco_lantern_garden", 'b' => "deco_bench_wood", 'o' => "building_waste_bin_small", _ => "deco_flower_tulip" };
                    // A blank leaves a gap. The switch has already named a tulip for it, so this
                    // has to come before Put.
                    if (things[i] == ' ') continue;
                    Put(thing, at.X, at.Y, turn);
                    // Flowers fill both cells of their letter: the tulip in the first, a daisy one
                    // cell further on.
                    if (things[i] == '=') Put("deco_flower_daisy", at.X + away.X, at.Y + away.Y, turn);
                }
        foreach (var (x, z, tree) in new[]
                 { (39f, 56.5f, "cherry"), (57, 39.5f, "cherry"), (40, 39.5f, "apple"), (57, 57, "oak"), (66, 44, "cherry"), (29, 44, "birch"), (44, 70, "oak") })
            Put($"deco_tree_{tree}", x, z);
    }

    private void PlaceSavanna()
    {
        Enclose("savanna", 59, 54, 18, 15, Savanna);
        // On the same layer as the enclosure's floor, so it comes after Enclose, which would
        // otherwise cover it.
        ground.Lay(GroundLayer.Floor, Pond, 67, 56, 6, 4);
        foreach (var (id, x, z, turn, form) in new (string, float, float, float, Form)[]
                 {
                     ("elephant", 63, 61, 190, Form.Male), ("elephant", 65.5f, 57.5f, 250, Form.Baby), ("giraffe", 73, 61, 255, Form.Male), ("giraffe", 74.5f, 58.5f, 200, Form.Baby),
                     ("zebra", 69, 63, 165, Form.Male), ("zebra", 66.5f, 65.5f, 255, Form.Female), ("fennec", 61, 56, 190, Form.Male), ("meerkat", 62.5f, 55.5f, 215, Form.Male),
                 })
            Figure($"animal_{id}", x, z, turn, form: form);
        Put("deco_tree_acacia", 61.5f, 66.5f);
        Put("object_deco_savanna_2", 75.5f, 55.5f);
        Put("object_toy_savanna", 72, 66);
        Put("object_trough_savanna", 70, 54.8f);
    }

    private void PlacePond()
    {
        Enclose("jungle", 21, 54, 17, 15, null);
        ground.Lay(GroundLayer.Floor, Pond, 23, 57, 11, 8);
        // Flamingos stand on the bed of the pond, but no lower than -0.2: a bed at -0.5 gives
        // -0.2, one at -0.1 stays. The pond has to be laid before the height is asked for.
        foreach (var (x, z, turn) in new[] { (32f, 60f, 205f), (30.5f, 58.5f, 150), (28, 59, 240), (31.5f, 62.5f, 250), (29.5f, 61, 190) })
            Figure("animal_flamingo", x, z, turn, y: Math.Max(ground.HeightAt(x, z), -0.2f));
        Figure("animal_capuchin", 35.5f, 57, 215);
        Figure("animal_tortoise", 27, 55.5f, 205);
        Put("object_toy_jungle", 35.8f, 60.5f);
        Put("deco_tree_palm", 36, 66.5f);
        Put("deco_tree_palm", 22.5f, 66.5f);
        foreach (var (x, z) in new[] { (34.3f, 65.3f), (23.2f, 65), (22.6f, 57.2f) }) Put("scatter_reeds", x, z);
    }

    private void PlaceLions()
    {
        Enclose("steppe", 21, 27, 17, 15, Savanna);
        Figure("animal_lion", 31.5f, 36, 160, "rest");
        Figure("animal_lion", 35.5f, 35, 248, form: Form.Female);
        Figure("animal_lion", 33.5f, 33.5f, 300, "play", Form.Baby);
        Figure("animal_lion", 34.5f, 32, 222, "happy", Form.Baby);
        Put("deco_tree_acacia", 25, 38);
        Put("scatter_rock_sun", 29, 37.5f, size: 1.8f);
        Put("object_lair_steppe", 24, 33);
        Put("object_clean_steppe", 28, 31);
        Put("scatter_rock", 36, 29.5f);
    }

    private void PlacePenguinsAndPandas()
    {
        Enclose("ice", 58, 27, 10, 15, Snow);
        ground.Lay(GroundLayer.Floor, Pond, 60, 29, 6, 7);
        foreach (var (x, z, turn) in new[] { (60f, 39.5f, 215f), (62, 40, 190), (59.5f, 37.5f, 250), (64, 39, 225), (66.5f, 36, 235) }) Figure("animal_penguin", x, z, turn);
        Figure("animal_penguin", 62.5f, 33, 200, "swim");
        Figure("animal_penguin", 61, 38.5f, 230, form: Form.Baby);
        Put("object_lair_ice", 66, 40);
        Put("object_deco_ice_1", 59, 28.5f);

        Enclose("forest", 69, 27, 11, 15, null);
        Figure("animal_panda", 72, 37, 225, "sit");
        Figure("animal_panda", 74, 36, 215, "play", Form.Baby);
        Figure("animal_bear_brown", 76, 38.5f, 240, "eat");
        Put("deco_bush_bamboo", 71.5f, 40);
        Put("object_toy_forest", 76, 32);
        Put("object_trough_forest", 72, 30);
    }

    private void PlacePeople()
    {
        string?[] deeds = [null, "walk", "walk", "wave", "walk", "happy", null, "show"];
        for (var i = 0; i < 46; i++)
        {
            // From 14 to 82 along an avenue and 46.6 to 49.4 across it, which stays on the paving.
            // Even numbers take the avenue along x, odd ones that along z.
            var (along, across) = (14 + 68 * chance.NextSingle(), 46.6f + 2.8f * chance.NextSingle());
            var (x, z) = i % 2 == 0 ? (along, across) : (across, along);
            // Keeps the fountain in the middle free, so fewer than 46 may appear.
            if (Vector2.Distance(new(x, z), new(48)) < 3) continue;
            // Takes visitor_01 to visitor_16 in turn. Yaw follows the avenue, and every second
            // pair faces the other way: 0 to 3 get 90, 0, 270 and 180.
            Figure($"visitor_{i % 16 + 1:00}", x, z, (i % 2 == 0 ? 90 : 0) + 180 * (i / 2 % 2), deeds[i % deeds.Length]);
        }
        Figure("garbageman", 42.5f, 49, 215, "sweep");
    }

    private void PlaceWood()
    {
        string[] trees = ["oak", "birch", "fir", "cherry", "bush"];
        List<Vector2> taken = [];
        // These are tries, not trees: many are dropped by the two checks below.
        for (var i = 0; i < 2400; i++)
        {
            var at = new Vector2(chance.NextSingle(), chance.NextSingle()) * Size;
            // Keeps clear the block with the enclosures, the strip below z = 20 and 4 cells on
            // either side of both avenues. The Y of at is the park's z.
            if (at.X is > 18 and < 82 && at.Y < 71 || at.Y < 20 || MathF.Abs(at.X - 48) < 4 || MathF.Abs(at.Y - 48) < 4) continue;
            if (taken.Exists(other => Vector2.Distance(at, other) < 2.2f)) continue;
            taken.Add(at);
            // The product of two draws leans towards 0 and so to the front of the list: about half
            // are oaks (below 0.2) and some 2 in 100 bushes (from 0.8). The order of trees
            // therefore sets how common each is. Sizes go from 0.9 to 1.3.
            Put($"scatter_{trees[(int)(chance.NextSingle() * chance.NextSingle() * trees.Length)]}", at.X, at.Y, i * 67, 0.9f + 0.4f * chance.NextSingle());
        }
    }

    /// <summary>
    /// Sets one piece of fence per cell on all four sides, in the middle of the cell's edge and
    /// turned to suit its side: x = 59 with width 18 gives 59.5 to 76.5. A null floor leaves the
    /// ground as it is.
    /// </summary>
    private void Enclose(string fence, int x, int z, int width, int depth, GroundKind? floor)
    {
        if (floor is not null) ground.Lay(GroundLayer.Floor, floor, x, z, width, depth);
        for (var i = 0; i < width; i++)
        {
            Put($"fence_{fence}", x + i + 0.5f, z);
            Put($"fence_{fence}", x + i + 0.5f, z + depth, 180);
        }
        for (var i = 0; i < depth; i++)
        {
            Put($"fence_{fence}", x + width, z + i + 0.5f, -90);
            Put($"fence_{fence}", x, z + i + 0.5f, 90);
        }
    }

    /// <summary>Somebody who does the same again and again, or stands about.</summary>
    private void Figure(string id, float x, float z, float turn, string? deed = null, Form form = Form.Male, float y = 0)
    {
        var thing = root.Create(id);
        thing.Transform.LocalPosition = new Vector3(x, y, z);
        thing.Transform.Yaw = turn;
        models.Figures.Load(id, form).Wait();
        var animator = models.Figures.Show(thing, id, form);
        // Walkers stay where they were put, whatever their clip does.
        animator.MovesObject = false;
        // Starts at a random point of the clip, so that figures with the same deed are not in
        // step. Without a deed no number is drawn.
        if (deed is not null) animator.Play(models.Figures.RepertoireOf(id)[deed], rounds: 0).Progress = chance.NextSingle();
    }

    private void Put(string id, float x, float z, float turn = 0, float size = 1)
    {
        // Pictures are taken at once.
        models.Load(id).Wait();
        var thing = root.Create(id);
        thing.Transform.LocalPosition = new Vector3(x, 0, z);
        thing.Transform.LocalScale = new Vector3(size);
        thing.Transform.Yaw = turn;
        // Model is given no id here; only the object's name carries it, so the object has to be
        // created under that id.
        thing.Add<Model>();
    }
}
