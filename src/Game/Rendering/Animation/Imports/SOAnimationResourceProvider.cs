using Halvorn.Engine.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation.Imports;

/// <summary>Has the clips that it is given. The first one of a name counts.</summary>
public sealed class SOAnimationResourceProvider(params IReadOnlyList<Clip> clips) : IAnimationResourceProvider
{
    public bool HasAnimation(AutoAnimationAnimConfig config) => GetAnimation(config) is not null;

    public Clip? GetAnimation(AutoAnimationAnimConfig config) => clips.FirstOrDefault(clip => clip.Name == config.ClipName);

    public void LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete) => onComplete(GetAnimation(config));
}
