using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the player has settled: some of it for the account, some for this device.</summary>
public interface ISettingsManager
{
    /// <summary>Those of the account; the usual ones before somebody has logged in. Setting them tells everybody.</summary>
    ISettings Settings { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float MusicVolume { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float SFXVolume { get; set; }

    /// <summary>How finely the park is drawn.</summary>
    Quality Quality { get; set; }

    bool Fullscreen { get; }

    /// <summary>Makes these the settings, on all of the player's devices.</summary>
    void SaveSettings(ISettings settings);

    /// <summary>The icons that players can choose as their pictures: all animals, by where they live.</summary>
    IEnumerable<string> GetAvatars();

    /// <summary>Lets other players ask for the player's friendship, or no longer.</summary>
    void ChangeFriendFeatureEnabled(bool value);

    void SetFullscreen(bool fullScreen);

    /// <summary>Gives the window another size, in pixels. On a full screen it has that size later.</summary>
    void SetResolution(int width, int height);

    /// <summary>The size that the player has chosen for the window, or else the one that it has.</summary>
    (int Width, int Height) GetSavedResolution();
}
