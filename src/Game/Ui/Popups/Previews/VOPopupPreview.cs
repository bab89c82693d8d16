using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Ui.Popups.Previews;

/// <summary>A preview that is nothing but its values.</summary>
public sealed record VOPopupPreview(
    string Icon, NotificationConfig Config, bool ShowEffect, EpochTime? DeltaTime = null, string? TimeIcon = null, string? SubIcon = null)
    : IPopupPreview;
