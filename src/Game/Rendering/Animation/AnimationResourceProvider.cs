using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Animation.Config;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Has the clips of one figure, and has them drawn on another thread before they are played.</summary>
public sealed class AnimationResourceProvider(Repertoire repertoire) : IAnimationResourceProvider
{
    public bool HasAnimation(AutoAnimationAnimConfig config) => GetAnimation(config) is null or { Drawn: true };

    public Clip? GetAnimation(AutoAnimationAnimConfig config) => repertoire.Clips.GetValueOrDefault(config.Clip ?? config.Name);

    public void LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete)
    {
        var (clip, mainThread) = (GetAnimation(config)!, World.Current.System<MainThread>());
        Task.Run(clip.Draw).ContinueWith(_ => mainThread.Post(() => onComplete(clip)), TaskScheduler.Default);
    }
}
