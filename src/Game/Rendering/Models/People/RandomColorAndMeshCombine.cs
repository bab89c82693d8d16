using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>Gives a figure colours of its own, drawn from lists, and makes one model of it if it has several.</summary>
public sealed class RandomColorAndMeshCombine : Component
{
    /// <summary>An empty list leaves the colour as it is.</summary>
    public List<Paint> SkinColors { get; set; } = [];
    public List<Paint> HairColors { get; set; } = [];
    public List<Paint> ClothUpperColors { get; set; } = [];
    public List<Paint> ClothLowerColors { get; set; } = [];
    public List<Paint> ShoeColors { get; set; } = [];
    public List<Paint> MiscColors { get; set; } = [];

    protected override void OnStart()
    {
        if (Object.FindAllBelow<ModelRenderer>().ToArray() is not [var first, ..] models) return;
        var material = first.Material.Copy();
        Draw(MaterialColorPropertyName.SkinBase, SkinColors);
        Draw(MaterialColorPropertyName.HairBase, HairColors);
        Draw(MaterialColorPropertyName.ShirtBase, ClothUpperColors);
        Draw(MaterialColorPropertyName.TrousersBase, ClothLowerColors);
        Draw(MaterialColorPropertyName.ShoeBase, ShoeColors);
        Draw(MaterialColorPropertyName.MiscBase, MiscColors);
        foreach (var model in models) model.Material = material;
        // What is still being pressed stays in parts.
        if (models.Length > 1 && models.All(static model => model.Mesh is not null)) ActorFactory.MeshBake(Object, material);

        void Draw(string dye, List<Paint> colours)
        {
            if (colours.Count > 0) material.Set(dye, colours[Dice.Shared.Next(colours.Count)]);
        }
    }
}
