using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Places;

/// <summary>How much room things take in the world.</summary>
public static class SceneObjectExtensions
{
    /// <summary>The box around all that is to be seen of it; a point at the origin if that is nothing.</summary>
    public static Bounds GetBounds(this SceneObject thing)
    {
        var bounds = thing.FindAllBelow<ModelRenderer>().Aggregate(Bounds.Empty, static (all, model) => all.Join(model.Bounds));
        return bounds.IsEmpty ? default : bounds;
    }
}
