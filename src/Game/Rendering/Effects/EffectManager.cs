using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Starts the effects that others ask for, in their order and never while somebody is still publishing.</summary>
public sealed class EffectManager : ViewModelBehavior
{
    private readonly Queue<AbstractVisualEffect> effects = [];

    /// <summary>In front of windows.</summary>
    public CanvasRoot Overlay = null!;

    protected override void Init() => ListenTo<EffectMessage>(message => effects.Enqueue(message.Effect));

    protected override void OnUpdate(float seconds)
    {
        for (var count = effects.Count; count > 0; count--) effects.Dequeue().Start(this);
    }
}
