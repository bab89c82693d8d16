using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>What is to be seen on one animal and not on the others of its kind: shine, an outline, dirt, scratches.</summary>
public static class Coat
{
    private static readonly string[] Marks =
        [MaterialProperty.Rim, MaterialProperty.Outline, MaterialProperty.Dirt, MaterialProperty.Scratches];

    /// <summary>Gives a figure a material of its own for as long as it has any mark. A ghost stays as it is.</summary>
    public static void Change(SceneObject figure, Action<Material> change)
    {
        foreach (var model in figure.FindAllBelow<ModelRenderer>(hidden: true))
        {
            if (model.Material.Blending == Blending.Ghost) continue;
            var own = model.Material == Material.Plain ? Material.Plain.Copy() : model.Material;
            change(own);
            model.Material = Array.Exists(Marks, mark => own.Number(mark) > 0) ? own : Material.Plain;
        }
    }
}
