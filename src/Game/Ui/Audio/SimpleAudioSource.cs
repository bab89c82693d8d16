/*
 * Plays a sound at once, cutting off the old one without a fade. MixerGroup goes straight to
 * Group, so each request can route the source anew.
 */
using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Plays sound effects.</summary>
public sealed class SimpleAudioSource : AudioSource, IAudioSource
{
    public bool IsPlaying => Playing;
    public string? ClipName => Sound?.Name;

    public MixerGroup? MixerGroup
    {
        get => Group;
        set => Group = value;
    }

    public void PlaySound(Sound sound, bool loop)
    {
        (Sound, Loop) = (sound, loop);
        Play();
    }

    public void StopSound() => Stop();
}
