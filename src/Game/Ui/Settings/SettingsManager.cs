using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettingsManager"/>
public sealed class SettingsManager : ISettingsManager
{
    public const string MusicKey = "music_volume", SFXKey = "sfx_volume";

    private readonly Preferences preferences = World.Current.System<Preferences>();
    private readonly IMessageBus messageBus;
    private readonly ISoundManager soundManager;
    private readonly IMusicManager musicManager;

    public SettingsManager(IMessageBus messageBus, ISoundManager soundManager, IMusicManager musicManager)
    {
        (this.messageBus, this.soundManager, this.musicManager) = (messageBus, soundManager, musicManager);
        MusicVolume = preferences.Fraction(MusicKey, -12);
        SFXVolume = preferences.Fraction(SFXKey);
        messageBus.Subscribe<UserDataReceivedMessage>(message => Settings = message.UserData.Settings);
    }

    public ISettings Settings
    {
        get;
        set
        {
            field = value;
            messageBus.Publish(new SettingsChangedMessage(this, value));
        }
    } = new Settings();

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

    public void SaveSettings(ISettings settings)
    {
        Settings = settings;
        new SaveSettingsCommand(settings).Execute();
        preferences.Save();
    }
}
