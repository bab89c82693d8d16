using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>An effect that makes objects of its own, and is told where before it starts.</summary>
public interface IVisualEffect
{
    EffectLayer Layer { get; }

    void SetParent(SceneObject parent);
}
