/*
 * Lets the player choose window size, full screen and quality, and hands each choice to the
 * settings manager at once. The dropdowns give back only an index, so their options must keep the
 * order of the sizes array and of Quality.All. ShowResolution rebuilds the sizes in Init and after
 * each switch of the full screen.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>How large the picture is, and how fine.</summary>
public sealed class ScreenSettingsWindow : BaseSettingsWindow
{
    /// <summary>
    /// Entry n belongs to option n of ResolutionDropdown, so both are replaced together in
    /// ShowResolution.
    /// </summary>
    private (int Width, int Height)[] sizes = [];

    public Dropdown ResolutionDropdown = null!, QualityDropdown = null!;
    public Toggle FullscreenToggle = null!;

    [Operation]
    public void OnResolutionSelected()
    {
        var (width, height) = sizes[ResolutionDropdown.Chosen];
        SettingsManager.SetResolution(width, height);
    }

    [Operation]
    public void OnFullscreenToggled()
    {
        SettingsManager.SetFullscreen(FullscreenToggle.On);
        ShowResolution();
    }

    [Operation]
    public void OnQualitySelected() => SettingsManager.Quality = Quality.All[QualityDropdown.Chosen];

    protected override void OnAwake()
    {
        base.OnAwake();
        QualityDropdown.Options =
            [.. Quality.All.Select(static quality => new DropdownOption(Loca.Get($"quality_{quality.Name.ToLowerInvariant()}")))];
    }

    protected override void Init()
    {
        base.Init();
        // Set before ShowResolution, which reads this toggle to decide whether a size can be
        // chosen.
        FullscreenToggle.Set(SettingsManager.Fullscreen);
        // First throws if the current quality isn't one of Quality.All.
        QualityDropdown.Set(Quality.All.Index().First(known => known.Item == SettingsManager.Quality).Index);
        ShowResolution();
    }

    /// <summary>Those that the screen offers, and the one that the window has. A full screen has a size of its own.</summary>
    private void ShowResolution()
    {
        var saved = SettingsManager.GetSavedResolution();
        var offered = World.System<Display>().Sizes.Select(static size => (size.Width, size.Height));
        // Appending the saved size makes sure that IndexOf finds it below, and Distinct drops it
        // where the screen offers it too. Tuples sort by width, then height: 1920x1080, 1280x1024,
        // 1280x720.
        sizes = [.. offered.Append(saved).Distinct().OrderDescending()];
        ResolutionDropdown.Options = [.. sizes.Select(static size => new DropdownOption($"{size.Width}x{size.Height}"))];
        ResolutionDropdown.Set(Array.IndexOf(sizes, saved));
        ResolutionDropdown.Interactable = !FullscreenToggle.On;
    }
}
