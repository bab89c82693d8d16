using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Ui.Audio;

/// <inheritdoc cref="ISoundManager"/>
public sealed class SoundManager : ISoundManager, IGraphLoader
{
    /// <summary>The group of all sound effects.</summary>
    public const string SFX = "Master/SFX";

    private const float UsualDelay = 0.5f;

    private readonly SoundRepository repository;
    private readonly IResourceManager resourceManager;
    private readonly Clock clock = World.Current.Clock;
    private readonly List<PlayRequest> waiting = [];
    private readonly List<IAudioSource> defaultSources = [];
    private readonly Dictionary<string, SoundDefinition> definitions = [];

    /// <summary>In which frame each clip has begun last on a default source.</summary>
    private readonly Dictionary<string, long> begun = [];

    private Mixer? mixer;

    public SoundManager(SoundRepository repository, IResourceManager resourceManager, IMessageBus messageBus)
    {
        (this.repository, this.resourceManager) = (repository, resourceManager);
        messageBus.Subscribe<ResourceMessage>(OnResource);
    }

    public float SFXVolume
    {
        get => mixer?.Effects.Volume ?? 0;
        set => mixer?.Effects.Volume = value;
    }

    public float MasterVolume
    {
        get => mixer?.Master.Volume ?? 0;
        set => mixer?.Master.Volume = value;
    }

    public void SetMasterMixer(Mixer mixer) => this.mixer = mixer;

    public void RegisterDefaultAudioSource(IAudioSource source) => defaultSources.Add(source);

    /// <summary>Reads the section "sounds" of a manifest. A name that is there already keeps its sound.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var sound in node.GetChildNodes("sound"))
        {
            var name = sound.GetAttribute("name", "");
            definitions.TryAdd(name, new(sound.GetAttribute("path", name), sound.GetAttribute("resourcepack", "")));
        }
    }

    public void PlaySound(string name, IAudioSource? source, bool ignoreAlreadyPlaying, bool loop, string mixerGroup) =>
        PlaySound(name, UsualDelay, source, ignoreAlreadyPlaying, loop, mixerGroup);

    public void PlaySound(string name, float maxDelay, IAudioSource? source, bool ignoreAlreadyPlaying, bool loop, string mixerGroup)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxDelay);
        if (Find(name) is not { } definition)
        {
            // Until the manifests are read, no sound is known.
            if (definitions.Count > 0) Log.Missing($"[Sound] No definition for Audioclip found - \"{name}\"");
            return;
        }
        // Whoever asks a source for something else no longer wants what it still waits for.
        if (source is not null && ignoreAlreadyPlaying) waiting.RemoveAll(request => request.Source == source);

        var request = new PlayRequest(clock.Time + maxDelay, definition.Path, source, ignoreAlreadyPlaying, loop, mixerGroup);
        if (repository.Contains(request.Name))
        {
            Execute(request);
            return;
        }
        waiting.Add(request);
        repository.RequestSound(request.Name, definition.ResourcePack);
        resourceManager.LoadResource(definition.ResourcePack);
    }

    public void StopSound(string name, IAudioSource? source)
    {
        source ??= defaultSources.Find(Plays);
        if (source is not null && Plays(source)) source.StopSound();

        bool Plays(IAudioSource source) => source.IsPlaying && source.ClipName == name;
    }

    /// <summary>By its name, or by that of its clip: sources know no other one.</summary>
    private SoundDefinition? Find(string name) =>
        definitions.GetValueOrDefault(name) ?? definitions.Values.FirstOrDefault(definition => definition.Path == name);

    /// <summary>A clip has arrived. However often it was asked for meanwhile, each source plays it once.</summary>
    private void OnResource(ResourceMessage message)
    {
        waiting.RemoveAll(request => request.MaxTime < clock.Time);
        var ready = waiting.FindAll(Wanted);
        waiting.RemoveAll(Wanted);
        foreach (var request in ready.DistinctBy(static request => request.Source)) Execute(request);

        bool Wanted(PlayRequest request) => request.Name == message.ResourceName;
    }

    private void Execute(PlayRequest request)
    {
        // Thirty tiles that go at once are one sound, not a bang that leaves no source for others.
        if (request is { Source: null, IgnoreAlreadyPlaying: false } && begun.GetValueOrDefault(request.Name, -1) == clock.Frame) return;
        var source = request.Source ?? defaultSources.Find(static source => !source.IsPlaying);
        if (source is null || source.IsPlaying && !request.IgnoreAlreadyPlaying) return;
        if (request.Source is null) begun[request.Name] = clock.Frame;
        source.MixerGroup = mixer?.Find(request.MixerGroup);
        source.PlaySound(repository.GetEntry(request.Name), request.Loop);
    }

    /// <param name="MaxTime">When it is too late to begin.</param>
    private sealed record PlayRequest(
        double MaxTime, string Name, IAudioSource? Source, bool IgnoreAlreadyPlaying, bool Loop, string MixerGroup);
}
