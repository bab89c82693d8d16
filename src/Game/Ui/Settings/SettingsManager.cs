/*
 * Applies settings to the running game and keeps them in two places: volumes, quality and screen
 * in the device's preferences, the rest in the player's account. The constructor restores the
 * device's part and then subscribes to ticks, user data and memory warnings. The account's part
 * starts with defaults until OnUser assigns the user's settings. SaveSettings assigns settings,
 * which applies and announces them, then sends the command and saves the preferences.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettingsManager"/>
public sealed class SettingsManager : ISettingsManager
{
    /// <summary>
    /// These names are what devices have stored, so changing one loses the value under it. A new
    /// key for the device belongs in DeviceKeys too.
    /// </summary>
    private const string MusicKey = "music_volume", SFXKey = "sfx_volume", QualityKey = "quality", FullscreenKey = "fullscreen",
        WidthKey = "saved_resolution_width", HeightKey = "saved_resolution_height", LowMemoryHintKey = "show_low_memory_hint";
    private const int FrameRate = 60, LockedFrameRate = 30;

    private readonly Preferences preferences = World.Current.System<Preferences>();
    private readonly Display display = World.Current.System<Display>();
    private readonly Pace pace = World.Current.System<Pace>();
    private readonly IMessageBus messageBus;
    private readonly ISoundManager soundManager;
    private readonly IMusicManager musicManager;
    private readonly IProductManager productManager;
    /// <summary>
    /// Stays true once the first user data has come.
    /// </summary>
    private bool loggedIn;
    /// <summary>
    /// The size last announced or seen at the start; the tick compares the display with it.
    /// </summary>
    private (int Width, int Height) resolution;

    public SettingsManager(IMessageBus messageBus, ISoundManager soundManager, IMusicManager musicManager, IProductManager productManager)
    {
        (this.messageBus, this.productManager) = (messageBus, productManager);
        (this.soundManager, this.musicManager) = (soundManager, musicManager);
        // The setter passes the volume on to the music manager and also writes it back, so the
        // default of -12 is stored at the first start.
        MusicVolume = preferences.Fraction(MusicKey, -12);
        SFXVolume = preferences.Fraction(SFXKey);
        // Comes before the size is remembered and the tick is subscribed, so that a size restored
        // at once isn't taken for a change.
        RestoreScreen();
        resolution = (display.Width, display.Height);
        messageBus.Subscribe<GameTickMessage>(_ =>
        {
            // Catches changes that don't come through SetResolution, or that take effect only
            // later, such as after leaving the full screen.
            if (resolution != (display.Width, display.Height)) TellResolution();
        });
        messageBus.Subscribe<UserDataReceivedMessage>(message => OnUser(message.UserData));
        messageBus.Subscribe<MemoryWarningReceivedMessage>(_ => OnMemoryWarning());
    }

    /// <summary>What is set for this device, whoever plays on it.</summary>
    public static IReadOnlyList<string> DeviceKeys { get; } =
        [MusicKey, SFXKey, QualityKey, FullscreenKey, WidthKey, HeightKey, LowMemoryHintKey];

    /// <summary>
    /// The initial value goes straight to the backing field: the setter doesn't run for it, so no
    /// frame rate is set and nothing is published. The setter publishes last, when listeners
    /// already find the new value here.
    /// </summary>
    public ISettings Settings
    {
        get;
        set
        {
            field = value;
            pace.FrameRate = value.LockFPS ? LockedFrameRate : FrameRate;
            // Resources are loaded before anybody has logged in.
            preferences.Set(WWWResourceLoader.LowMemoryPreference, $"{value.LowMemoryActive}");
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

    public Quality Quality
    {
        get => display.Quality;
        set
        {
            display.Quality = value;
            // Stored by name, so that the order of Quality.All can change.
            preferences.Set(QualityKey, value.Name);
        }
    }

    public bool Fullscreen => display.FullScreen;

    /// <summary>
    /// Also serves for an object that is already current and was changed in place: assigning it
    /// again applies and announces the change. The preferences are saved last, to include what the
    /// setter has written.
    /// </summary>
    public void SaveSettings(ISettings settings)
    {
        Settings = settings;
        new SaveSettingsCommand(settings).Execute();
        preferences.Save();
    }

    /// <summary>
    /// The query runs anew each time the result is enumerated. Products without a plan, or whose
    /// plan has no template, drop out; the rest are sorted by enclosure, then by object ID. A
    /// template of another type than VOAnimalTemplate makes the cast throw.
    /// </summary>
    public IEnumerable<string> GetAvatars()
    {
        var factories = ServiceLocator.GetService<IFactoryManager>();
        return from product in productManager.GetTemplates()
               let plan = product.GetExtensionData<IConstructionPlan>()
               where plan?.Category == ConstructionCategory.Animal
               let animal = (VOAnimalTemplate?)factories.GetTemplateByPlan(plan)
               where animal is not null
               orderby animal.AllowedEnclosureType, plan.ObjectId
               select product.Skin;
    }

    public void ChangeFriendFeatureEnabled(bool value)
    {
        Settings.AllowFriendRequests = value;
        SaveSettings(Settings);
    }

    public void SetFullscreen(bool fullScreen)
    {
        display.FullScreen = fullScreen;
        preferences.Set(FullscreenKey, $"{fullScreen}");
    }

    public void SetResolution(int width, int height)
    {
        display.Resize(width, height);
        preferences.Set(WidthKey, width);
        preferences.Set(HeightKey, height);
        TellResolution();
    }

    /// <summary>
    /// Width and height each fall back to the display's present value if nothing is stored.
    /// </summary>
    public (int Width, int Height) GetSavedResolution() =>
        (preferences.Whole(WidthKey, display.Width), preferences.Whole(HeightKey, display.Height));

    private void RestoreScreen()
    {
        // A missing or unknown name leaves the display's own quality as it is.
        if (Quality.All.FirstOrDefault(quality => quality.Name == preferences.Text(QualityKey)) is { } chosen) Quality = chosen;
        // Checking the width is enough, since SetResolution writes both. Resize is called
        // directly, so nothing is published or written back.
        if (preferences.Has(WidthKey)) display.Resize(preferences.Whole(WidthKey), preferences.Whole(HeightKey));
        // Compares with "True", the text that SetFullscreen writes. Any other text leaves the
        // display as it is.
        if (preferences.Text(FullscreenKey) == $"{true}") SetFullscreen(true);
    }

    private void TellResolution()
    {
        // Remembered before publishing, or the next tick would announce the same size again.
        resolution = (display.Width, display.Height);
        messageBus.Publish(new ResolutionChangedMessage(this));
    }

    private void OnUser(IUser user)
    {
        loggedIn = true;
        Settings = user.Settings;
        // The hint was left by OnMemoryWarning. It is deleted before the popup shows, so that it
        // appears once for each time it was set.
        if (!preferences.Has(LowMemoryHintKey)) return;
        preferences.Delete(LowMemoryHintKey);
        messageBus.Show(new ShowTextMessage(
            this, Loca.Get("low_memory_active_hint_text"), Loca.Get("low_memory_active_hint_title"), "icon_attention"));
    }

    /// <summary>From the next start on the game does with less, and says so then. Before the login nobody knows whose game it is.</summary>
    private void OnMemoryWarning()
    {
        // Further warnings end here once the mode is on, without saving or setting the hint again.
        if (!loggedIn || Settings.LowMemoryActive) return;
        Settings.LowMemoryActive = true;
        // Must precede SaveSettings, which saves the preferences.
        preferences.Set(LowMemoryHintKey, $"{true}");
        SaveSettings(Settings);
    }
}
