using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>An effect that a file of the folder "effects" describes.</summary>
public abstract class AbstractTemplateVisualEffect : AbstractVisualEffect
{
    /// <param name="prepare">Called before anything of it runs.</param>
    /// <param name="above">In place of the canvas of its layer.</param>
    /// <returns>None if there is no such file or what it belongs to is gone; then the effect is over.</returns>
    protected SceneObject? Instantiate(string name, Action<SceneObject>? prepare = null, SceneObject? above = null)
    {
        var file = $"effects/{name}";
        above ??= Parent ?? EffectManager.Instance.Object;
        if (!Template.Exists(file)) Log.Missing($"There is no effect \"{name}\".");
        else if (above.Exists()) return Template.Load(file).Create(above, prepare);
        OnDone();
        return null;
    }
}
