using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Something that plays one sound at a time.</summary>
public interface IAudioSource
{
    bool IsPlaying { get; }

    /// <summary>Plays it in place of what is playing.</summary>
    void PlaySound(Sound sound, bool loop);

    void StopSound();

    string? ClipName { get; }
    MixerGroup? MixerGroup { get; set; }
}
