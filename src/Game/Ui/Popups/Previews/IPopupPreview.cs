using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Stands on the screen for a popup that the player can open later.</summary>
public interface IPopupPreview
{
    string Icon { get; }

    /// <summary>The popup.</summary>
    NotificationConfig Config { get; }

    /// <summary>When it is too late, if there is such a time.</summary>
    EpochTime? DeltaTime { get; }

    /// <summary>Stands beside the time that is left.</summary>
    string? TimeIcon { get; }

    /// <summary>A small second icon in its corner.</summary>
    string? SubIcon { get; }

    /// <summary>The player is to notice it.</summary>
    bool ShowEffect { get; }
}
