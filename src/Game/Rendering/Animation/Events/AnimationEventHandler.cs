using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Attachments;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Fennic.Rendering.Animation.Events;

/// <summary>Carries out what happens during the animations of a figure: things appear in its hands, parts of it show and hide.</summary>
public sealed class AnimationEventHandler : Component
{
    private readonly List<IAnimationEventListener> listeners = [];

    /// <summary>None until the figure stands in the park.</summary>
    public GameEntity? Entity { get; set; }

    public void Register(IAnimationEventListener listener) => listeners.Add(listener);

    public void UnRegister(IAnimationEventListener listener) => listeners.Remove(listener);

    protected override void OnStart()
    {
        if (Object.Find<IAnimationEventProvider>() is { } provider) provider.AnimationEvent += OnAnimationEvent;
    }

    private void OnAnimationEvent(object? sender, AnimationEventEventArgs happening)
    {
        var config = happening.EventConfig;
        foreach (var listener in listeners.ToArray()) listener.OnAnimationEvent(config);
        if (config.OverrideSourceID is not { } source) return;
        if (config.Type == "attachment") Entity?.GetModule<AttachmentModule>()?.Attach(source, config.TargetNode);
        else if (config.Type == "visibility" && Object.GetChildByName(source) is { } part) part.ActiveSelf = config.IsVisible;
    }
}
