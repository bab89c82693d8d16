/*
 * Builds the real sound and music managers over a world that a test drives by hand. The
 * constructor connects repository, managers, mixer and sources; the tests then ask for sounds,
 * deliver clips with Arrive and let time pass with Wait. The stage is also the resource manager:
 * it notes which packs are requested but delivers nothing by itself. So a test decides whether a
 * clip comes before a request, after it or not at all.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Audio.Synthesis;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Tests.Game.Audio;

/// <summary>The sound services with a few sources, in a world whose clips arrive when the test says so.</summary>
internal sealed class SoundStage : IResourceManager
{
    private const double Frame = 1 / 30.0;

    /// <summary>
    /// Moves in Wait alone, so results don't depend on how fast the tests run.
    /// </summary>
    private readonly DrivenTime time = new(DateTimeOffset.UnixEpoch);
    private readonly SoundRepository repository;

    public SoundStage(string manifest, int sources = 2)
    {
        World = new(new Clock(time));
        var bus = new MessageBus();
        repository = new(bus);
        var manager = new SoundManager(repository, this, bus);
        // The manifest holds just the sound elements; the root around them is added here.
        manager.Load(new XmlGraphSerializerFactory().CreateSerializer("sounds", $"<sounds>{manifest}</sounds>"));
        manager.SetMasterMixer(World.System<Mixer>());
        Sources = [.. Enumerable.Range(0, sources).Select(_ => World.Create("Source").Add<SimpleAudioSource>())];
        // The music source is not registered, so sounds without a source of their own go to
        // Sources.
        foreach (var source in Sources) manager.RegisterDefaultAudioSource(source);
        (Sounds, MusicSource) = (manager, World.Create("Music").Add<FadingAudioSource>());
        Music = new MusicManager(bus, manager);
        Music.SetDefaultMusicSource(MusicSource);
    }

    public World World { get; }
    public ISoundManager Sounds { get; }
    public IMusicManager Music { get; }
    public IReadOnlyList<SimpleAudioSource> Sources { get; }
    public FadingAudioSource MusicSource { get; }

    /// <summary>What plays on the default sources; "-" for nothing.</summary>
    public string Playing => string.Join(' ', Sources.Select(source => source.IsPlaying ? source.ClipName : "-"));

    /// <summary>The packs that were asked for.</summary>
    public List<string> Loaded { get; } = [];

    /// <summary>Clips of one second come in.</summary>
    public void Arrive(params ReadOnlySpan<string> clips)
    {
        foreach (var clip in clips)
        {
            // One second of silence, used for both channels: the tests look at names, volumes and
            // times, not at the samples.
            var wave = new float[Clip.Rate];
            repository.Add(clip, new Sound(clip, new Clip(wave, wave)), "pack");
        }
    }

    public void Wait(double seconds)
    {
        // Whole frames of a thirtieth of a second: 0.1 seconds are 3. Rounding keeps a tiny error
        // in the division from adding a frame.
        for (var frames = Math.Round(seconds / Frame); frames > 0; frames--)
        {
            // The clock follows the time first, so starts, updates and the mixer work with the new
            // Delta. The mixer comes last and plays what this frame's updates have set.
            time.Advance(Frame);
            World.Clock.Advance();
            World.RunStarts();
            World.RunUpdates();
            World.RunLateUpdates();
            World.System<Mixer>().Pass(World.Clock.Delta);
        }
    }

    bool IResourceManager.LoadResource(string name)
    {
        // Says yes without loading, so a sound goes on waiting until Arrive brings its clip.
        Loaded.Add(name);
        return true;
    }

    bool IResourceManager.IsPreloadDone => true;
    ResourceDefinition? IResourceManager.GetResourceDefinition(string name) => null;
    void IResourceManager.AddResourceLoader(string loaderName, IResourceLoader loader) { }
    void IResourceManager.AddResourceTypeHandler(string type, IResourceTypeHandler handler) { }
}
