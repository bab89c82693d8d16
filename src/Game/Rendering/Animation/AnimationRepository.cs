using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Knows the clips of all figures. They come with the game, and are drawn when a figure first needs them.</summary>
public sealed class AnimationRepository
{
    private readonly Dictionary<string, IAnimationResourceProvider> providers = [];

    /// <param name="baseName">The name of the figure.</param>
    public IAnimationResourceProvider GetAnimationResourceProvider(string baseName)
    {
        if (providers.TryGetValue(baseName, out var provider)) return provider;
        var repertoire = World.Current.System<ModelStore>().Figures.RepertoireOf(baseName);
        return providers[baseName] = new AnimationResourceProvider(repertoire);
    }
}
