/*
 * Lets the player set volumes, zoom, language and comfort options. Init copies the current values
 * into the controls and remembers the low-memory setting. Volumes and zoom take effect while a
 * slider moves, but the language is only compared and set in Keep, which also offers a restart
 * where one is needed. Sliders work on a logarithmic scale; Decibels and ShowVolume convert
 * between it and the decibels of the settings manager.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>How loud the game is, its language, how near the camera comes, and what the player can do without.</summary>
public sealed class SettingsWindow : BaseSettingsWindow
{
    /// <summary>The sliders count in powers of ten, as ears do. Their left end is silence.</summary>
    private static readonly float Quietest = -MathF.Log10(80);

    private ILocalization localization = null!;
    /// <summary>
    /// The value at Init, with which Keep finds out whether a restart should be offered.
    /// </summary>
    private bool lowMemoryBefore;

    public Slider SoundSlider = null!, MusicSlider = null!, PlacementZoomSlider = null!;
    public Text SoundText = null!, MusicText = null!, ZoomText = null!;
    public Dropdown LanguageDropdown = null!;
    public SettingToggle HideSnowEffect = null!, AllowFriendRequests = null!;

    private ISettings Settings => SettingsManager.Settings;

    /// <summary>
    /// Worked out at each call, so it follows SetUserLanguage. It is -1 if the current language
    /// isn't among the supported ones.
    /// </summary>
    private int NumberOfLanguage => localization.SupportedLanguageCodes.ToList().IndexOf(localization.GetTextLanguage());

    [Operation]
    public void OnSoundVolumeChanged(float volume)
    {
        SettingsManager.SFXVolume = Decibels(volume);
        SoundText.Content = Percent(volume);
        // Played after the new volume is set, so that the player hears it.
        Sounds.PlaySound("button");
    }

    [Operation]
    public void OnMusicVolumeChanged(float volume)
    {
        SettingsManager.MusicVolume = Decibels(volume);
        MusicText.Content = Percent(volume);
    }

    [Operation]
    public void OnZoomStrenghtChanged(float value)
    {
        // Changes the current settings object in place; the manager's setter doesn't run, so no
        // SettingsChangedMessage is sent.
        Settings.PlacementZoomStrength = (AutoZoomStrength)value;
        ShowZoom();
    }

    [Operation]
    public void OnDeleteAccount() => Bus.Show(new ShowTextMessage(
        this, Loca.Get("popup_delete_user_content"), Loca.Get("popup_delete_user_title"), "icon_attention",
        [
            new(Loca.Get("alert_button_cancel"), null),
            new(Loca.Get("alert_button_delete"), _ =>
            {
                Services.GetService<IUserManager>().DeleteUser();
                OnCloseClicked();
            }, NotificationButtonType.Negative),
        ]));

    protected override void registerServices()
    {
        base.registerServices();
        localization = Services.GetService<ILocalization>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        (SoundSlider.Least, MusicSlider.Least, SoundSlider.Most, MusicSlider.Most) = (Quietest, Quietest, 0, 0);
        // Options keep the order of SupportedLanguageCodes, since Keep uses the chosen index to
        // look up the code.
        var languages = localization.SupportedLanguageCodes.Select(static code => Loca.Get($"language_{code.ToLowerInvariant()}"));
        LanguageDropdown.Options = [.. languages.Select(static name => new DropdownOption(name))];
    }

    protected override void Init()
    {
        base.Init();
        lowMemoryBefore = Settings.LowMemoryActive;
        ShowVolume(SoundSlider, SoundText, SettingsManager.SFXVolume);
        ShowVolume(MusicSlider, MusicText, SettingsManager.MusicVolume);
        PlacementZoomSlider.Set((float)Settings.PlacementZoomStrength);
        ShowZoom();
        LanguageDropdown.Set(NumberOfLanguage);
        // Without a current park the comparison is false, and the toggle is hidden.
        HideSnowEffect.Object.ActiveSelf = Services.GetService<IInstanceManager>().Current?.ParkManager.ParkTemplate.Type == ParkType.Ice;
        // The answer counts from the day on which he has chosen a name.
        AllowFriendRequests.Object.ActiveSelf = Settings.UsernameValidated;
    }

    /// <summary>
    /// Runs the two checks separately, so changing both settings shows two offers.
    /// </summary>
    protected override void Keep()
    {
        if (Settings.LowMemoryActive != lowMemoryBefore) OfferRestart("low_memory_setting_changed");
        if (LanguageDropdown.Chosen != NumberOfLanguage)
        {
            localization.SetUserLanguage(localization.SupportedLanguageCodes[LanguageDropdown.Chosen]);
            OfferRestart("popup_client_language_changed");
        }
        base.Keep();
    }

    /// <summary>
    /// Turns a slider value into decibels: 0 gives -1, -1 gives -10, and the left end of about -1.9
    /// gives -80.
    /// </summary>
    private static float Decibels(float volume) => -MathF.Round(MathF.Pow(10, MathF.Abs(volume)), 2);

    /// <summary>
    /// The share of the slider's way, not of the decibels: -1 gives 100 * (1 - 1 / 1.903), cut to
    /// 47. The left end gives 0.
    /// </summary>
    private static string Percent(float volume) => StringUtils.FormatPercent((long)(100 * (1 - volume / Quietest)));

    /// <summary>
    /// The inverse of Decibels. Max keeps the logarithm from becoming infinite at 0 decibels, which
    /// lands on the right end like -1. The default music volume of -12 gives about -1.08, or 43
    /// percent.
    /// </summary>
    private static void ShowVolume(Slider slider, Text text, float decibels)
    {
        slider.Set(-MathF.Log10(MathF.Max(1, MathF.Abs(decibels))));
        text.Content = Percent(slider.Value);
    }

    /// <summary>
    /// Multiplies before dividing, because whole-number division would turn each step below Full
    /// into 0.
    /// </summary>
    private void ShowZoom() => ZoomText.Content =
        StringUtils.FormatPercent((int)Settings.PlacementZoomStrength * 100 / (int)AutoZoomStrength.Full);

    /// <summary>What has changed counts from the next start on.</summary>
    private void OfferRestart(string text) => Bus.Show(new ShowTextMessage(
        this, Loca.Get($"{text}_text"), Loca.Get($"{text}_title"), "icon_attention",
        [
            new(Loca.Get("button_reload_game"), _ => Bus.Publish(new TerminateGameMessage(this, TerminateError.ForceRestart, false))),
            new(Loca.Get("alert_button_ok"), null),
        ]));
}
