/*
 * Puts a pattern texture on a freshly made, tilted model; PreviewPrefab must be set before Init,
 * as Show creates the model from it.
 */
using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Shows a pattern as it looks on a thing.</summary>
public class UIPatternPreview : UIModelPreview
{
    public void Init(Texture patternTexture)
    {
        Show();
        Model!.Transform.Angles = new(45, 0, 45);
        foreach (var part in Model.FindAllBelow<ModelRenderer>())
        {
            // The picture goes on a copy, so other users of the material keep theirs.
            part.Material = part.Material.Copy();
            part.Material.Set(MaterialProperty.Picture, patternTexture);
        }
    }
}
