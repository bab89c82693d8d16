namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the player has settled.</summary>
public interface ISettingsManager
{
    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float MusicVolume { get; set; }

    /// <summary>In decibels: 0 is full, -80 silent.</summary>
    float SFXVolume { get; set; }
}
