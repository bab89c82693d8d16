using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Rendering;

/// <summary>
/// Shows a section of a fence on the sides of its cell. There is one model for each fence: it is a cell long,
/// begins with its post at -x and looks into the enclosure.
/// </summary>
public sealed class FenceSection : Component
{
    /// <summary>The sides of a cell, each by its middle and the way round the enclosure, so that there is one post at a corner.</summary>
    private static readonly (Vector3 Middle, float Turn)
        West = (new(0, 0, 0.5f), 90), North = (new(0.5f, 0, 1), 180), East = (new(1, 0, 0.5f), 270), South = (new(0.5f, 0, 0), 0);

    private static readonly Dictionary<string, (Vector3 Middle, float Turn)[]> Sides = new()
    {
        ["edge_nw"] = [West],
        ["edge_ne"] = [North],
        ["edge_se"] = [East],
        ["edge_sw"] = [South],
        ["outer_corner_n"] = [West, North],
        ["outer_corner_e"] = [North, East],
        ["outer_corner_s"] = [East, South],
        ["outer_corner_w"] = [South, West],
    };

    /// <summary>The model of the fence.</summary>
    public string Skin { get; set; } = "";

    /// <summary>Such as "edge_nw".</summary>
    public string Section { get; set; } = "";

    /// <summary>Takes away the look that it had while its enclosure was placed, for its next use.</summary>
    public void Restore()
    {
        foreach (var part in Object.FindAllBelow<ModelRenderer>(hidden: true)) part.Material = Material.Plain;
    }

    protected override void OnStart()
    {
        if (!Sides.TryGetValue(Section, out var sides)) return;
        var model = World.System<ModelStore>().LoadThing(Skin);
        foreach (var (middle, turn) in sides)
        {
            var piece = Object.Create(Section);
            piece.Transform.LocalPosition = middle;
            piece.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn * MathF.PI / 180);
            var renderer = piece.Add<ModelRenderer>();
            var corner = sides is [var first, _] && first.Turn == turn;
            model.WhenPressed(World, fence => Show(fence, renderer, corner));
        }
    }

    private static void Show(Sculpture fence, ModelRenderer body, bool corner)
    {
        if (!body.Exists()) return;
        body.Mesh = fence.Body;
        foreach (var (shown, mesh) in fence.Parts)
            if (corner || shown.When is null)
                body.Object.Create(shown.ToString())
                    .Add(new ModelRenderer { Mesh = mesh, Material = body.Material, Clearness = shown.Clearness });
    }
}
