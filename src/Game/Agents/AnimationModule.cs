using Halvorn.Core.Entities;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets the game move the figure of an entity. Without a figure nothing happens, and nobody is called.</summary>
public sealed class AnimationModule : InstanceCounted<AnimationModule>, IGameEntityModule
{
    private readonly Dictionary<string, List<AnimationEventListener>> eventListeners = [];

    public GameEntity Owner { get; set; } = null!;

    /// <summary>None as long as nothing is seen of the entity.</summary>
    public AutoAnimationController? Controller { get; set; }

    public Animator? Animator => Controller.Exists() ? Controller.Object.Find<Animator>() : null;

    public void PlayAnimation(string animName, bool abortAnimation) => PlayAnimationWithCallback(animName, null, abortAnimation);

    public void PlayAnimationWithCallback(string animName, AnimationCompleteCallback? animationCompleteCallback, bool abortAnimation)
    {
        if (Controller.Exists()) Controller.PlayAnimation(animName, animationCompleteCallback, abortAnimation);
    }

    /// <summary>Its agent stops for it, and goes on afterwards.</summary>
    public void WaitAndPlayAnimation(string animName)
    {
        if (!Controller.Exists()) return;
        // Whatever ends here may let the agent go on, so that comes first.
        Controller.StopAnimation();
        Owner.GetModule<AgentModule>()?.WaitForInteraction(true);
        Controller.PlayAnimation(animName, _ => Owner?.GetModule<AgentModule>()?.WaitForInteraction(false), immediately: true);
    }

    public void SetVisualState(string visualStateName, AnimationCompleteCallback? animationCompleteState = null, bool playTransition = true)
    {
        if (Controller.Exists()) Controller.SetVisualState(visualStateName, animationCompleteState, force: !playTransition);
    }

    public void RegisterEventListener(string type, AnimationEventListener listener)
    {
        if (!eventListeners.TryGetValue(type, out var listeners)) eventListeners[type] = listeners = [];
        if (listeners.Contains(listener)) throw new InvalidOperationException("AnimationEventListener already registered!");
        listeners.Add(listener);
    }

    public void UnRegisterEventListener(string type, AnimationEventListener listener) =>
        eventListeners.GetValueOrDefault(type)?.Remove(listener);

    public void FireEvent(string type, IReadOnlyDictionary<string, string> data)
    {
        foreach (var listener in eventListeners.GetValueOrDefault(type)?.ToArray() ?? []) listener(data);
    }
}
