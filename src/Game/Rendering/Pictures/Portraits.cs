using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.People;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>
/// Knows what is to be seen on the photographs that stand for things: "icon_" and the name of the thing, or "char_" and that of a person,
/// for head and shoulders.
/// </summary>
internal sealed class Portraits(
    IFactoryManager factories, IGameObjectDefinitionRepositoryManager definitions, GroundMaterialRepository grounds)
{
    private const int Size = 192, BustSize = 448;

    /// <summary>The card packs, which stand in no park.</summary>
    private const string Chest = "booster_";

    private static readonly string[] Prefixes = ["icon_product_", "icon_"];

    /// <summary>A small enclosure, row by row.</summary>
    private static readonly string[,] Fence =
    {
        { "outer_corner_w", "edge_sw", "outer_corner_s" },
        { "edge_nw", "", "edge_se" },
        { "outer_corner_n", "edge_ne", "outer_corner_e" },
    };

    private readonly PhotoStudio studio = World.Current.Create("PhotoStudio").Add<PhotoStudio>();
    private readonly KeptPhotographs kept = new(World.Current.System<Folders>());

    private static ModelStore Models => World.Current.System<ModelStore>();

    public bool CanTake(string icon) => SitterOf(icon) is not null || SubjectOf(icon) is not null;

    public void Take(string icon, Action<Sprite?> done) => kept.Read(icon).WhenPressed(studio.World, known =>
    {
        if (known is not null) done(known);
        else Photograph(icon, done);
    });

    /// <inheritdoc cref="PhotoStudio.Practise"/>
    public void Practise() => studio.Practise(SubjectOf($"icon_{Models.Figures.Animals.Keys.First()}")!);

    private void Photograph(string icon, Action<Sprite?> done)
    {
        if (SitterOf(icon) is { } sitter)
        {
            // Where it is small, the face has to fill it.
            var (size, low) = icon.EndsWith(sitter, StringComparison.Ordinal) ? (BustSize, 0.36f) : (Size, 0.46f);
            var person = Models.Figures.People[sitter];
            var top = person.Hat is Hat.TopHat or Hat.Penguin || person.Hair == Hair.Tower ? 1.24f : 1.12f;
            studio.Take(size, size, at => Seat(at, sitter), Deliver, new(new(0, low * person.Size, 0), new(0, top * person.Size, 0)));
        }
        else studio.Take(Size, Size, SubjectOf(icon)!, Deliver);

        void Deliver(Texture? picture)
        {
            if (picture is null) done(null);
            else kept.Keep(new Sprite(icon, picture.ToImage())).WhenPressed(studio.World, done);
        }
    }

    private static string? SitterOf(string icon) =>
        icon.Split('_') is ["char", var id, .. { Length: <= 1 }] && Models.Figures.People.ContainsKey(id) ? id : null;

    /// <summary>He looks past the camera to the right, where his words stand, and holds still: nobody is to blink on his portrait.</summary>
    private static void Seat(SceneObject at, string person)
    {
        at.Transform.Yaw = 162;
        Models.Figures.LoadForPortrait(person).WhenPressed(at.World, mesh => at.Add(new ModelRenderer { Mesh = mesh }));
    }

    /// <returns>What builds it; none if nothing has this name.</returns>
    private Action<SceneObject>? SubjectOf(string icon)
    {
        if (Array.Find(Prefixes, prefix => icon.StartsWith(prefix, StringComparison.Ordinal)) is not { } prefix) return null;
        var id = icon[prefix.Length..];
        if (FigureOf(id) is var (figure, variant)) return at => ShowFigure(at, figure, variant);
        if (grounds.Find(id.Replace("enclosure_ground_", "floor_")) is { Kind: var kind })
        {
            return at => Models.Load(icon, () => Tiles.Sample(icon, kind))
                .WhenPressed(at.World, mesh => at.Add(new ModelRenderer { Mesh = mesh }));
        }
        if (id.StartsWith(Chest, StringComparison.Ordinal) && Models.HasThing(id)) return at => ShowThing(at, id);
        if (!factories.Factories.Any(factory => factory.GetTemplate(id) is not null)) return null;
        if (factories.GetFactory<EnclosureFactory>()!.GetTemplate(id) is null) return at => ShowThing(at, id);
        return at => ShowEnclosure(at, definitions.GetGameObjectDefinition("enclosure", id));
    }

    /// <summary>Animals may have the name of a rare colour behind theirs.</summary>
    private static (string Id, string? Variant)? FigureOf(string id)
    {
        var figures = Models.Figures;
        if (figures.Animals.ContainsKey(id) || figures.People.ContainsKey(id)) return (id, null);
        if (id.LastIndexOf('_') is not (> 0 and var end)) return null;
        var (animal, variant) = (id[..end], id[(end + 1)..]);
        return figures.Animals.ContainsKey(animal) && figures.Variants.ContainsKey(variant) ? (animal, variant) : null;
    }

    private static void ShowFigure(SceneObject at, string figure, string? variant)
    {
        var shown = at.Create(figure);
        shown.Add(new Figure { Id = figure, Variant = variant });
        shown.Find<Animator>()!.Stares = true;
    }

    /// <summary>Things look at the player, animals look ahead: the studio shows everything from ahead.</summary>
    private static void ShowThing(SceneObject at, string id)
    {
        var thing = at.Create(id);
        thing.Transform.LocalAngles = new Vector3(0, 180, 0);
        thing.Add<Model>();
    }

    /// <summary>Floor and fence appear together, for the studio doesn't wait for a second model.</summary>
    private void ShowEnclosure(SceneObject at, GameObjectDefinition enclosure)
    {
        var skin = enclosure.Components.First(static part => part.type == "fence").skin;
        if (enclosure.GroundDefinitions is not [{ MaterialId: var material }, ..] || grounds.Find(material) is not { Kind: var kind })
        {
            BuildFence(at, skin);
            return;
        }
        var sample = $"sample_{material}";
        Task.WhenAll(Models.Load(sample, () => Tiles.Sample(sample, kind)), Models.Load(skin)).WhenPressed(at.World, meshes =>
        {
            var floor = at.Create("floor");
            (floor.Transform.LocalPosition, floor.Transform.LocalScale) = (new(1.5f, -0.2f, 1.5f), new(3.3f, 1.5f, 3.3f));
            floor.Add(new ModelRenderer { Mesh = meshes[0] });
            BuildFence(at, skin);
        });
    }

    private static void BuildFence(SceneObject at, string skin)
    {
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
            {
                if (Fence[y, x] == "") continue;
                var section = at.Create(Fence[y, x]);
                section.Transform.LocalPosition = new Vector3(x, 0, y);
                section.Add(new FenceSection { Skin = skin, Section = Fence[y, x] });
            }
    }
}
