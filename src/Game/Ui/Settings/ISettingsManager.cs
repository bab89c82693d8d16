
namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the player has settled.</summary>
public interface ISettingsManager
{
    /// <summary>Those of the account; the usual ones before somebody has logged in. Setting them tells everybody.</summary>
    ISettings Settings { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float MusicVolume { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float SFXVolume { get; set; }

    /// <summary>Makes these the settings, on all of the player's devices.</summary>
    void SaveSettings(ISettings settings);
}
