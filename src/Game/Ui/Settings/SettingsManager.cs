using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettingsManager"/>
public sealed class SettingsManager : ISettingsManager
{
    public const string MusicKey = "music_volume", SFXKey = "sfx_volume";

    private readonly Preferences preferences = World.Current.System<Preferences>();
    private readonly ISoundManager soundManager;
    private readonly IMusicManager musicManager;

    public SettingsManager(ISoundManager soundManager, IMusicManager musicManager)
    {
        (this.soundManager, this.musicManager) = (soundManager, musicManager);
        MusicVolume = preferences.Fraction(MusicKey, -12);
        SFXVolume = preferences.Fraction(SFXKey);
    }

    public float MusicVolume
    {
        get;
        set
        {
            field = musicManager.MusicVolume = value;
            preferences.Set(MusicKey, value);
        }
    }

    public float SFXVolume
    {
        get;
        set
        {
            field = soundManager.SFXVolume = value;
            preferences.Set(SFXKey, value);
        }
    }
}
