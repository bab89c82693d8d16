using Halvorn.Engine.Audio;

namespace Halvorn.Fennic.Ui.Audio;

/// <summary>Plays music, and below it the sounds of the surroundings.</summary>
public interface IMusicManager
{
    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float MusicVolume { get; set; }

    void SetDefaultMusicSource(FadingAudioSource source);

    void SetAmbientSource(FadingAudioSource source);

    /// <summary>Fades over to another piece, as soon as it is there. Playing already, it just goes on.</summary>
    /// <returns>What played before, to go back to it later.</returns>
    string? SetSoundLoop(string name, float fadeSeconds = 2, bool loop = true);

    /// <inheritdoc cref="SetSoundLoop"/>
    string? SetAtmoLoop(string name, float fadeSeconds = 2);

    /// <summary>Lowers the music, or brings it back to what the player has settled.</summary>
    void FadeVolume(bool fadeIn, float fadeSeconds = 1);

    void SetMasterMixer(Mixer mixer);

    string? GetCurrentSoundLoop();
}
