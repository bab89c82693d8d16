/*
 * Fades music and surroundings on two separate sources, which SoundConfig hands over together with
 * the mixer. Switch sets the speed of the fade and leaves finding and loading the clip to the
 * sound manager, which then calls the source. FadeVolume works on the mixer's music group instead,
 * so it is independent of the fades between pieces.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Ui.Audio;

/// <inheritdoc cref="IMusicManager"/>
public sealed class MusicManager(IMessageBus messageBus, ISoundManager soundManager) : InitializableService(messageBus), IMusicManager
{
    private readonly Tweens tweens = World.Current.System<Tweens>();
    private FadingAudioSource? musicSource, ambientSource;
    private ISettingsManager? settingsManager;
    private Mixer? mixer;

    public float MusicVolume
    {
        // Until a mixer is set, reading gives 0 and writing has no effect.
        get => mixer?.Music.Volume ?? 0;
        set => mixer?.Music.Volume = value;
    }

    public void SetMasterMixer(Mixer mixer) => this.mixer = mixer;

    public void SetDefaultMusicSource(FadingAudioSource source) => musicSource = source;

    public void SetAmbientSource(FadingAudioSource source) => ambientSource = source;

    public string? GetCurrentSoundLoop() => musicSource?.ClipName;

    public string? SetSoundLoop(string name, float fadeSeconds, bool loop) => Switch(musicSource, name, fadeSeconds, loop);

    public string? SetAtmoLoop(string name, float fadeSeconds) => Switch(ambientSource, name, fadeSeconds, loop: true);

    public void FadeVolume(bool fadeIn, float fadeSeconds)
    {
        // Needs InitializeSelf to have run, which fetches the settings.
        var volume = settingsManager!.MusicVolume;
        // Lowers by a third of the way to -80: from -20 the goal is -20 - 60 / 3 = -40, and -80
        // stays -80.
        var goal = fadeIn ? volume : volume - (80 - MathF.Abs(volume)) / 3;
        tweens.Cancel(this);
        tweens.Start(this, MusicVolume, goal, fadeSeconds, volume => MusicVolume = volume);
    }

    protected override void InitializeSelf()
    {
        settingsManager = ServiceLocator.GetService<ISettingsManager>();
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private string? Switch(FadingAudioSource? source, string name, float fadeSeconds, bool loop)
    {
        if (source is null) return null;
        // Read before the request, which can change it at once. While A fades out for B, a request
        // for C returns B.
        var before = source.ComingName;
        // Volume per second: 2 seconds give 0.5. The lower limit avoids dividing by zero.
        source.FadeSpeed = 1 / MathF.Max(fadeSeconds, 0.01f);
        soundManager.PlaySound(name, float.PositiveInfinity, source, ignoreAlreadyPlaying: true, loop);
        return before;
    }
}
