/*
 * Builds the audio sources and connects them to the sound services in OnCreate, then applies the
 * player's volumes in OnStart. While enabled, it also plays the sounds that the canvas stage asks
 * for by name.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Gives the sound services what they play on, as loud as the player has settled.</summary>
public sealed class SoundConfig : Component
{
    private ISoundManager soundManager = null!;
    private IMusicManager musicManager = null!;

    /// <summary>How many sound effects can be heard at once.</summary>
    public int DefaultAudioSources { get; set; } = 12;

    protected override void OnCreate()
    {
        (soundManager, musicManager) = (ServiceLocator.GetService<ISoundManager>(), ServiceLocator.GetService<IMusicManager>());
        // A source plays one sound at a time, so with 12 busy, a further effect that names no
        // source is dropped.
        for (var i = 0; i < DefaultAudioSources; i++) soundManager.RegisterDefaultAudioSource(Object.Create("Effects").Add<SimpleAudioSource>());
        var mixer = World.System<Mixer>();
        // Group has to be set here: FadingAudioSource only stores the MixerGroup that the sound
        // manager assigns when playing.
        musicManager.SetDefaultMusicSource(Object.Create("Music").Add(new FadingAudioSource { Group = mixer.Music }));
        musicManager.SetAmbientSource(Object.Create("Surroundings").Add(new FadingAudioSource { Group = mixer.Surroundings }));
        soundManager.SetMasterMixer(mixer);
        musicManager.SetMasterMixer(mixer);
    }

    protected override void OnEnable() => World.System<CanvasStage>().SoundWanted += PlaySound;

    protected override void OnStart()
    {
        // The mixer must be set by now, as the volume setters do nothing without one.
        var settings = ServiceLocator.GetService<ISettingsManager>();
        (soundManager.SFXVolume, musicManager.MusicVolume) = (settings.SFXVolume, settings.MusicVolume);
    }

    /// <summary>
    /// Undoes OnEnable; otherwise each time it is enabled again would add another handler, and a
    /// sound would be asked for repeatedly.
    /// </summary>
    protected override void OnDisable() => World.System<CanvasStage>().SoundWanted -= PlaySound;

    private void PlaySound(string name) => soundManager.PlaySound(name);
}
