using Halvorn.Engine.Animation;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Animation.Config;
using Halvorn.Fennic.Rendering.Models.Motions;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>Has the clips of one figure or kind of thing, and has them drawn on another thread before they are played.</summary>
/// <param name="repertoire">Those of its body plan; none for a thing.</param>
public sealed class AnimationResourceProvider(AnimationRepository repository, string baseName, Repertoire? repertoire)
    : IAnimationResourceProvider
{
    /// <summary>Seconds after its last use for which a clip out of a file is kept.</summary>
    private const double Kept = 120;

    private readonly Dictionary<string, (Clip Clip, double LastUsed)> loaded = [];
    private readonly Dictionary<string, AnimationLoadedCallback> waiting = [];

    /// <summary>Others of its body plan share them, but a figure moves the same whether or not those have moved before it.</summary>
    private readonly HashSet<Clip> drawn = [];

    public string BaseName => baseName;

    private static double Now => World.Current.Clock.RealTime;

    public bool HasAnimation(AutoAnimationAnimConfig config) => Find(config.ClipName) is { } clip && drawn.Contains(clip);

    public Clip? GetAnimation(AutoAnimationAnimConfig config)
    {
        if (loaded.TryGetValue(config.ClipName, out var held)) loaded[config.ClipName] = (held.Clip, Now);
        return Find(config.ClipName);
    }

    public void LoadAnimationAsync(AutoAnimationAnimConfig config, AnimationLoadedCallback onComplete)
    {
        var name = config.ClipName;
        if (GetAnimation(config) is { } clip) Draw(clip, onComplete);
        else if (waiting.ContainsKey(name)) waiting[name] += onComplete;
        else if (repository.LoadAnimation(baseName, name)) waiting[name] = onComplete;
        else
        {
            // Figures share what they are asked to do, though a fish doesn't drink.
            if (repertoire is null) Log.Missing($"\"{baseName}\" has no clip \"{name}\".");
            onComplete(null);
        }
    }

    /// <param name="clip">None if it won't come.</param>
    public void AddAnimation(string name, Clip? clip)
    {
        if (clip is not null) loaded[name] = (clip, Now);
        if (!waiting.Remove(name, out var callbacks)) return;
        if (clip is null) callbacks(null);
        else Draw(clip, callbacks);
    }

    /// <returns>Whether there were any.</returns>
    public bool UnloadUnusedAnimations()
    {
        var before = loaded.Count;
        foreach (var (name, held) in loaded)
            if (Now - held.LastUsed > Kept)
            {
                loaded.Remove(name);
                drawn.Remove(held.Clip);
            }
        return loaded.Count < before;
    }

    private Clip? Find(string name) => loaded.TryGetValue(name, out var held) ? held.Clip : repertoire?.Clips.GetValueOrDefault(name);

    private void Draw(Clip clip, AnimationLoadedCallback done) =>
        Chores.Run(clip.Draw).Then(World.Current.System<MainThread>(), () =>
        {
            drawn.Add(clip);
            done(clip);
        });
}
