using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>An effect that knows its place and says once that it is over.</summary>
public abstract class AbstractVisualEffect : IEffect, IVisualEffect
{
    private Action? done;

    public virtual EffectLayer Layer => EffectLayer.Ingame;

    /// <summary>The canvas of its layer.</summary>
    protected SceneObject? Parent { get; private set; }

    public abstract void Start();

    public void SetParent(SceneObject parent) => Parent = parent;

    public void SetOnDoneCallback(Action callback) => done = callback;

    protected void OnDone()
    {
        var call = done;
        done = null;
        call?.Invoke();
    }
}
