using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Plays sounds by their names.</summary>
public interface ISoundManager
{
    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float SFXVolume { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float MasterVolume { get; set; }

    /// <summary>Adds to those that play what nobody has a source for.</summary>
    void RegisterDefaultAudioSource(IAudioSource source);

    /// <inheritdoc cref="PlaySound(string, float, IAudioSource?, bool, bool, string)"/>
    void PlaySound(
        string name, IAudioSource? source = null, bool ignoreAlreadyPlaying = false, bool loop = false, string mixerGroup = SoundManager.SFX);

    /// <summary>Plays a sound, or nothing when its source is busy. A name that isn't known is only logged.</summary>
    /// <param name="maxDelay">
    /// How many seconds it may wait to be loaded. With 0 it is loaded for the next time, with infinity it begins whenever it is ready.
    /// </param>
    /// <param name="source">Without one, any of the default sources that is free.</param>
    /// <param name="ignoreAlreadyPlaying">It takes the place of what its source plays.</param>
    void PlaySound(
        string name, float maxDelay, IAudioSource? source = null, bool ignoreAlreadyPlaying = false, bool loop = false,
        string mixerGroup = SoundManager.SFX);

    /// <summary>Stops a clip on its source, or on the first default source that plays it.</summary>
    void StopSound(string name, IAudioSource? source = null);

    void SetMasterMixer(Mixer mixer);
}
