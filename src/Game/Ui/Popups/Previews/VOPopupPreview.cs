using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>Stands on the screen for a popup that the player can open later.</summary>
/// <param name="Icon">What it shows.</param>
/// <param name="Config">The popup.</param>
/// <param name="ShowEffect">The player is to notice it.</param>
/// <param name="DeltaTime">When it is too late, if there is such a time.</param>
public sealed record VOPopupPreview(string Icon, NotificationConfig Config, bool ShowEffect, EpochTime? DeltaTime = null);
