using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Gallery;

/// <summary>A small zoo on a grid of cells: two avenues that cross at a fountain, an enclosure in each corner, a wood around.</summary>
public sealed class SamplePark
{
    private const int Size = 48;

    /// <summary>Places worth a look: the whole, the lions, the pond, the penguins, the square.</summary>
    internal static readonly Tour.Sight[] Sights = [
        new(new(24.2f, 0, 22.5f), 28.2f, 22, 37), new(new(18.9f, 0.8f, 18.7f), 8.3f, 36, 21), new(new(16.5f, 0.3f, 29.8f), 11, 10, 28),
        new(new(29.8f, 0.4f, 17.5f), 10, -25, 26), new(new(24, 0.5f, 23.5f), 12, 40, 24)];

    private static readonly GroundKind
        SnowField = new(GroundStyle.Soil, 0xC3D3DD, 0xE4EEF2),
        Pond = new(GroundStyle.Water, 0x8FE3D6, 0x2F9FC4) { Accent = 0xC9F7EE },
        Slabs = new(GroundStyle.Slabs, 0xDDB88A, 0xEFD3AA) { Accent = 0xDFA587, Kerb = true };

    private readonly SceneObject root;
    private readonly GroundKind grass, savanna;
    private readonly Ground ground;
    private readonly Random chance = new(7);
    private readonly List<(float X, float Z, float Radius)> taken = [];
    private readonly MeshStore meshes;
    private readonly Figures figures;

    public SamplePark(SceneObject root, MeshStore meshes)
    {
        (this.root, this.meshes, figures) = (root, meshes, new Figures(meshes));
        grass = new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52)
        {
            Mown = true,
            Growth = [
                new(Press(Plants.Tuft("grass", 0x8FC653), 0), 2.8f), new(Press(Plants.Daisies("daisies", Snow), 0), 0.2f),
                new(Press(Plants.Daisies("buttercups", Sun), 0), 0.2f), new(Press(Plants.Daisies("clover", Blossom), 0), 0.2f)],
        };
        savanna = new GroundKind(GroundStyle.Soil, 0xDFB46A, 0xF2D48E)
        {
            Accent = 0xB9BC55, Patches = 0.8f,
            Growth = [new(Press(Plants.Tuft("straw", 0xDDB968), 0), 0.6f), new(Press(Plants.Pebbles(), 0), 0.6f, 1.7f)],
        };
        ground = root.Create("ground").Add(new Ground(Size, Size, grass));
        LayGround();
        PlaceBuildings();
        PlaceAvenues();
        PlaceSavanna();
        PlacePond();
        PlaceLions();
        PlacePenguinsAndPandas();
        PlacePeople();
        PlaceWood();
        PlaceButterflies();
    }

    private void LayGround()
    {
        ground.Lay(GroundLayer.Floor, savanna, 27, 27, 10, 8);
        ground.Lay(GroundLayer.Floor, Pond, 31, 28, 3, 2);
        ground.Lay(GroundLayer.Floor, savanna, 12, 13, 9, 8);
        ground.Lay(GroundLayer.Floor, Pond, 13, 29, 6, 4);
        ground.Lay(GroundLayer.Floor, Pond, 15, 28, 3, 6);
        ground.Lay(GroundLayer.Floor, SnowField, 27, 13, 5, 8);
        ground.Lay(GroundLayer.Floor, Pond, 28, 14, 3, 4);
        ground.Lay(GroundLayer.Paving, Slabs, 23, 2, 2, 46);
        ground.Lay(GroundLayer.Paving, Slabs, 2, 23, 46, 2);
        ground.Lay(GroundLayer.Paving, Slabs, 21, 21, 6, 6);
    }

    private void PlaceBuildings()
    {
        Put(Buildings.Gate(), 24, 14.2f, 180);
        Put(Buildings.TicketOffice(), 26.05f, 17.6f, 270);
        Put(Buildings.DrinksKiosk(), 26.1f, 22.0f, 225);
        Put(Buildings.IceCreamStand(), 21.9f, 26.2f, 190);
        Put(Props.Fountain(), 24, 24);
        Put(Props.TableWithParasol(), 26.2f, 26.2f, 20);
        Put(Props.Signpost(), 22.7f, 20.6f, 10);
        foreach (var (x, z) in new[] { (22.65f, 14.2f), (25.35f, 14.2f), (25.0f, 17.6f), (25.7f, 21.6f), (21.9f, 25.5f), (24, 24) })
            Shine(x, z);
    }

    /// <summary>What lines the four avenues, cell by cell from the square: l lamp, b bench, o bin, = flowers.</summary>
    private void PlaceAvenues()
    {
        Line(new(0, 1), "l==b=l==b=l", "lb==ol=b==l");
        Line(new(1, 0), "lb==ol==b=l", "l==b=l=b==l");
        Line(new(0, -1), "l=b==l  ==l=", "lo   =  ==l=");
        Line(new(-1, 0), "l==b=l==b=l", "lob==l=b==l");
        foreach (var (x, z) in new[] { (26.2f, 15.2f), (26.2f, 19.9f), (21.7f, 28.1f), (26.3f, 28.1f) })
            Put(Plants.FlowerBed(x < 24 ? Sun : Snow, x < 24 ? Coral : Plum.Times(1.25f)), x, z);

        var hedge = Press(Plants.Hedge(), 500);
        for (var i = 0; i < 9; i++)
        {
            if (i is not (2 or 6)) Stand(hedge, 12.5f + i, 26.5f, 0);
            if (i is not 4) Stand(hedge, 28.5f + i, 26.45f, 0);
            if (i < 8) Stand(hedge, 28.5f + i, 21.55f, 0);
            if (i < 6) Stand(hedge, 12.5f + i, 21.55f, 0);
            if (i < 5) Stand(hedge, 21.55f, 13.5f + i, 90);
            if (i is > 1 and < 8) Stand(hedge, 21.5f, 27.5f + i, 90);
            if (i is > 1 and < 8) Stand(hedge, 26.5f, 27.5f + i, 90);
        }
        Mesh[] trees = [Press(Trees.Cherry(), 1000), Press(Trees.Oak(), 1000), Press(Trees.Birch(), 1000), Press(Plants.Bush(), 500)];
        foreach (var (x, z, kind) in new[] {
            (33.0f, 11.6f, 1), (31.2f, 11.4f, 2), (29.6f, 11.9f, 3), (34.8f, 12.3f, 0), (28.4f, 11.4f, 0), (20.0f, 11.2f, 0),
            (14.4f, 26.3f, 0), (18.6f, 26.4f, 0), (32.5f, 26.3f, 0), (34.2f, 21.6f, 0), (26.4f, 30.9f, 1), (21.6f, 31.9f, 1) })
            Stand(trees[kind], x, z, x * 50, 0.95f);
    }

    private void Line(Vector2 away, string right, string left)
    {
        Mesh[] flowers = [Press(Plants.FlowerStrip("tulips", Berry, Sun), 0), Press(Plants.FlowerStrip("marigolds", Coral, Snow), 0)];
        var (lamp, bench, bin) = (Press(Props.Lamp(), 0), Press(Props.Bench(), 0), Press(Props.Bin(), 0));
        var across = new Vector2(away.Y, -away.X);
        Stand(Press(Props.Bunting(), 0), 24 + away.X * 3.5f, 24 + away.Y * 3.5f, MathF.Atan2(away.X, away.Y) * 180 / MathF.PI);
        foreach (var (things, side) in new[] { (right, across), (left, -across) })
            for (var i = 0; i < things.Length; i++)
            {
                var at = new Vector2(24) + away * (3.5f + i) + side * 1.42f;
                var turn = MathF.Atan2(-side.X, -side.Y) * 180 / MathF.PI;
                if (things[i] != ' ')
                    Stand(things[i] switch { 'l' => lamp, 'b' => bench, 'o' => bin, _ => flowers[i % 2] }, at.X, at.Y, turn);
                if (things[i] == 'l') Shine(at.X, at.Y);
            }
    }

    private void PlaceSavanna()
    {
        Enclose(Fences.Wood(), 27, 27, 10, 8);
        Animal("elephant", 29.0f, 30.6f, 190);
        Animal("elephant", 30.0f, 29.0f, 250, "play", form: Form.Baby);
        Animal("giraffe", 34.3f, 30.0f, 255);
        Animal("giraffe", 34.9f, 28.6f, 200, "happy", form: Form.Baby);
        Animal("zebra", 32.2f, 30.9f, 165, "drink");
        Animal("zebra", 31.2f, 32.6f, 255);
        Animal("zebra", 32.4f, 32.4f, 195, form: Form.Baby);
        Put(Trees.Acacia(), 28.0f, 33.6f, 70, 1.2f);
        Put(Trees.Acacia(), 35.9f, 32.6f, 0, 1.3f);
        Put(Plants.Rock(), 36.1f, 27.9f, 40, 1.2f);
        Animal("fennec", 28.5f, 27.7f, 190, "sit");
        Animal("fennec", 27.8f, 28.5f, 240, "play");
        foreach (var (x, z, turn) in new[] { (30.3f, 27.6f, 215f), (30.7f, 27.8f, 180f), (30.1f, 28.0f, 250f) }) Animal("meerkat", x, z, turn);
    }

    private void PlacePond()
    {
        Enclose(Fences.StoneWall(), 12, 27, 9, 8);
        foreach (var (x, z, turn) in new[] {
            (18.5f, 29.6f, 205f), (17.7f, 28.6f, 150f), (16.2f, 28.7f, 240f), (18.6f, 31f, 250f), (17.2f, 30.0f, 190f) })
            Animal("flamingo", x, z, turn, x > 18 ? "sleep" : null, y: Math.Max(ground.HeightAt(x, z), -0.2f));
        Animal("flamingo", 18.9f, 28.6f, 230, form: Form.Baby);
        Put(Props.ClimbingFrame(), 20f, 30.6f, 250);
        Animal("capuchin", 20f, 30.75f, 225, "sit", y: 0.72f);
        Animal("capuchin", 19.95f, 30.3f, 205, "sit", form: Form.Baby, y: 0.72f);
        Animal("capuchin", 20.2f, 28.4f, 215);
        Animal("tortoise", 14.3f, 28.0f, 205);
        Animal("tortoise", 15.0f, 27.6f, 235, form: Form.Baby);
        Animal("crocodile_dwarf", 12.8f, 30.2f, 170);
        foreach (var (x, z) in new[] { (15.4f, 29.2f), (16.4f, 31.4f), (14.4f, 31.4f) })
            Stand(Press(Plants.LilyPad(), 0), x, z, x * 70, 1.1f, -0.095f);
        foreach (var (x, z) in new[] { (19.3f, 33.2f), (13.2f, 33.4f), (12.7f, 28.7f), (18.9f, 32.4f) })
            Put(Plants.Reeds(), x, z, x * 50, 1.1f);
        Put(Trees.Palm(), 20.1f, 33.9f, 200, 1.15f);
        Put(Trees.Palm(), 13f, 34.2f, 30, 1.25f);
        Put(Plants.Rock(), 12.8f, 32.2f, 80, 0.8f);
    }

    private void PlaceLions()
    {
        Enclose(Fences.Wood(), 12, 13, 9, 8);
        Put(Plants.SunRock(), 16.3f, 19.4f, 20, 0.9f);
        Animal("lion", 17.5f, 18.5f, 160, "rest");
        Animal("lion", 20.0f, 18.1f, 248, form: Form.Female);
        Animal("lion", 18.6f, 17.3f, 300, "play", form: Form.Baby);
        Animal("lion", 19.0f, 16.7f, 222, "happy", form: Form.Baby);
        Put(Trees.Acacia(), 14.0f, 19.2f, 10, 1.05f);
        Put(Plants.Bush(), 12.9f, 17.6f, 80, 0.8f);
        Put(Plants.Rock(), 20.2f, 14.6f, 60, 1.1f);
        Put(Plants.Bush(), 20.2f, 19.9f, 10, 0.9f);
        Put(Plants.Rock(), 15.4f, 18.3f, 10, 0.8f);
    }

    private void PlacePenguinsAndPandas()
    {
        Enclose(Fences.StoneWall(), 27, 13, 5, 8);
        foreach (var (x, z, turn) in new[] {
            (28.3f, 19.9f, 215f), (29.2f, 20.2f, 190f), (27.6f, 18.9f, 250f), (30.4f, 19.7f, 225f), (31.4f, 18.2f, 235f) })
            Animal("penguin", x, z, turn);
        foreach (var (x, z, turn) in new[] { (29.4f, 16.6f, 200f), (30.1f, 15.4f, 120f) })
            Animal("penguin", x, z, turn, "swim");
        Animal("penguin", 28.8f, 19.6f, 230, form: Form.Baby);
        Animal("penguin", 29.8f, 20.2f, 190, "happy", form: Form.Baby);
        Put(Plants.Rock("ice rock", 0xE6F3FA), 31.2f, 20.2f, 30, 1.2f);
        Put(Plants.Rock("ice rock", 0xE6F3FA), 28.6f, 15.2f, 120, 1f);
        Put(Plants.Rock("ice rock", 0xE6F3FA), 31.3f, 13.8f, 200, 1.3f);
        Animal("penguin", 30.6f, 13.6f, 160);
        Animal("penguin", 31.5f, 14.9f, 215, "play");

        Enclose(Fences.Wood(), 32, 13, 6, 8, leftIsShared: true);
        Animal("panda", 33.2f, 18.6f, 225, "sit");
        Animal("panda", 34.3f, 18.2f, 215, "play", form: Form.Baby);
        Animal("bear_brown", 35.4f, 19.3f, 240, "eat");
        foreach (var (x, z) in new[] { (33.4f, 20.1f), (34.4f, 20.3f), (36.6f, 18.2f) }) Put(Plants.Bamboo(), x, z, x * 90);
    }

    private void PlacePeople()
    {
        (int Who, float X, float Z, float Turn, string? Deed)[] places =
        [
            (4, 21.8f, 26.75f, 190, "wave"), (1, 23.5f, 17.3f, 8, "walk"), (2, 24.5f, 18.6f, 188, "walk"), (7, 23.5f, 18.6f, 20, "walk"),
            (4, 24.6f, 20.4f, 5, "walk"), (8, 22.3f, 25.2f, 190, "eat"), (3, 21.7f, 25.2f, 10, null), (9, 25.9f, 24.7f, 215, null),
            (5, 25.2f, 25.2f, 40, "happy"), (6, 17.5f, 25.42f, 180, "sit"), (10, 21.5f, 21.6f, 225, "show"), (3, 22.2f, 21.3f, 205, "wonder"),
            (7, 21.25f, 22.4f, 240, null), (2, 19.0f, 23.7f, 85, "walk"), (5, 16.2f, 24.4f, 265, "walk"), (1, 26.7f, 23.4f, 265, "wave"),
            (11, 29.3f, 24.3f, 268, "walk"), (8, 28.7f, 23.7f, 255, "run"), (12, 24.4f, 29.2f, 170, "walk"), (6, 23.6f, 31.0f, 10, "walk"),
            (9, 22.6f, 22.6f, 60, null), (13, 33.2f, 24.2f, 90, "walk"), (1, 25.0f, 17.5f, 90, null), (14, 24.5f, 17.2f, 95, "happy"),
            (16, 23.9f, 16.2f, 20, "walk"), (9, 23.5f, 15.6f, 15, null), (15, 25.9f, 24.0f, 250, null), (13, 27.9f, 22.95f, 170, "photo"),
            (7, 28.5f, 22.9f, 185, null), (4, 14.0f, 23.6f, 80, "walk"), (14, 14.5f, 24.2f, 85, "run"), (10, 20.2f, 25.1f, 345, "show"),
            (2, 24.3f, 33.0f, 185, "walk"),
        ];
        foreach (var (who, x, z, turn, deed) in places) Figure($"visitor_{who:00}", x, z, turn, deed);
        Figure("garbageman", 20.4f, 24.4f, 215, "sweep");
    }

    private void PlaceWood()
    {
        Mesh[] kinds = [.. new[] { Trees.Oak(), Trees.Birch(), Trees.Fir(), Trees.Cherry() }.Select(tree => Press(tree, 1000))];
        var bush = Press(Plants.Bush(), 500);
        for (var i = 0; i < 2600; i++)
        {
            var (x, z) = (4 + chance.NextSingle() * 50, 4 + chance.NextSingle() * 50);
            var kind = (int)(chance.NextSingle() * chance.NextSingle() * 4);
            var size = 0.95f + chance.NextSingle() * 0.45f;
            var brightness = 0.9f + chance.NextSingle() * 0.2f;
            var inPark = x is > 11 and < 38.5f && z is > 11 and < 35.5f;
            if (inPark || x + z < 36 || x + z > 80 || !IsFree(x, z, z > 42 ? 1.4f : 1f)) continue;
            taken.Add((x, z, 0.6f));
            Stand(i % 5 == 0 ? bush : kinds[kind], x, z, i * 67, size, 0, brightness);
        }
    }

    private void PlaceButterflies()
    {
        Mesh[] butterflies = [
            Press(Plants.Butterfly("lemon butterfly", Sun), 0),
            Press(Plants.Butterfly("blue butterfly", Sky), 0),
            Press(Plants.Butterfly("white butterfly", Snow), 0)];
        for (var i = 0; i < 26; i++)
        {
            var (x, z, height) = (12 + chance.NextSingle() * 24, 12 + chance.NextSingle() * 24, 0.45f + chance.NextSingle() * 0.5f);
            Stand(butterflies[i % 3], x, z, i * 50, 1, height);
        }
    }

    private void Enclose(ClayModel fence, int x, int z, int width, int depth, bool leftIsShared = false)
    {
        var mesh = Press(fence, 0);
        var grass = Press(Plants.Tuft("grass", 0x8FC653), 0);
        for (var i = 0; i < width; i++)
        {
            Stand(mesh, x + i + 0.5f, z, 0);
            Stand(mesh, x + i + 0.5f, z + depth, 180);
        }
        for (var i = 0; i < depth; i++)
        {
            Stand(mesh, x + width, z + i + 0.5f, -90);
            if (!leftIsShared) Stand(mesh, x, z + i + 0.5f, 90);
        }
        for (var i = 0; i < width; i++)
            for (var j = 0; j < depth; j++)
                taken.Add((x + i + 0.5f, z + j + 0.5f, 0.8f));

        // Nobody mows right below a fence.
        for (var i = 0; i < width + depth; i++)
            for (var blade = 0; blade < 3; blade++)
            {
                var (along, beside) = (chance.NextSingle(), 0.1f + 0.12f * chance.NextSingle());
                if (i < width) Stand(grass, x + i + along, z - beside, i * 77, 0.6f + along * 0.4f);
                else Stand(grass, x - beside, z + i - width + along, i * 77, 0.6f + along * 0.4f);
            }
    }

    private void Animal(string id, float x, float z, float turn, string? deed = null, Form form = Form.Male, float y = 0) =>
        Figure($"animal_{id}", x, z, turn, deed, form, y);

    /// <summary>Somebody who does the same again and again, or stands about.</summary>
    private void Figure(string id, float x, float z, float turn, string? deed = null, Form form = Form.Male, float y = 0)
    {
        var thing = root.Create(id);
        thing.Transform.LocalPosition = new Vector3(x, y, z);
        thing.Transform.Yaw = turn;
        figures.Load(id, form).Wait();
        var animator = figures.Show(thing, id, form);
        animator.MovesObject = false;
        if (deed is not null) animator.Play(figures.RepertoireOf(id)[deed], rounds: 0).Progress = chance.NextSingle();
    }

    private void Put(ClayModel recipe, float x, float z, float turn = 0, float size = 1)
    {
        taken.Add((x, z, 0.7f));
        Stand(Press(recipe, 1000), x, z, turn, size);
    }

    private void Stand(Mesh mesh, float x, float z, float turn = 0, float size = 1, float y = 0, float brightness = 1)
    {
        var thing = root.Create(mesh.Name);
        thing.Transform.LocalPosition = new Vector3(x, y, z);
        thing.Transform.LocalScale = new Vector3(size);
        thing.Transform.Yaw = turn;
        thing.Add(new ModelRenderer { Mesh = mesh, Tint = new Vector3(brightness) });
    }

    private void Shine(float x, float z)
    {
        var lamp = root.Create("light");
        lamp.Transform.LocalPosition = new Vector3(x, 1.3f, z);
        lamp.Add<Lamp>();
    }

    private bool IsFree(float x, float z, float room) =>
        !IsPaved(x, z, 0.7f)
        && taken.All(other => Vector2.Distance(new(x, z), new(other.X, other.Z)) > room + other.Radius - 0.4f);

    private bool IsDry(float x, float z) => ground.HeightAt(x, z) > -0.01f;

    private bool IsPaved(float x, float z, float around) =>
        new[] { -around, around }.Any(i => new[] { -around, around }.Any(j =>
            ground.KindAt(GroundLayer.Paving, (int)(x + i), (int)(z + j)) is not null));

    private Mesh Press(ClayModel recipe, int triangles) => meshes.Get(recipe, triangles);
}
