/*
 * Holds the plain values of the player's settings, without any logic. SettingsManager starts with
 * a new instance and replaces it with the user's own after the login. SettingToggle finds
 * properties by name through ISettings, so a renamed one fails only at run time. The attributes
 * fix the JSON names of some properties, which therefore survive renaming in C#.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettings"/>
public sealed class Settings : ISettings
{
    public string? AvatarId { get; set; }

    [JsonProperty("invite_enabled")]
    public bool AllowFriendRequests { get; set; }

    /// <summary>
    /// A set bit hides that kind of popup, so None shows them all.
    /// </summary>
    [JsonProperty("popup_notification_filter")]
    public NotificationFilter PopupNotificationFilterLevel { get; set; }

    public bool UsernameValidated { get; set; }

    public bool NotificationBuildingFinishedEnabled { get; set; }

    public bool NotificationBreedingCompleteEnabled { get; set; }

    public bool NotificationTaskExpiredEnabled { get; set; }

    public bool NotificationUpgradeFinishedEnabled { get; set; }

    public bool NotificationTicketOfficeFullEnabled { get; set; }

    [JsonProperty("notification_guild_contest_enabled")]
    public bool NotificationGuildContestsEnabled { get; set; }

    public bool NotificationEventSupplierEnabled { get; set; }

    public bool NotificationPmaTimeEnabled { get; set; }

    public bool NotificationPmaTaskEnabled { get; set; }

    /// <summary>
    /// SettingsManager copies it to the device's preferences whenever settings are assigned, as
    /// loading begins before the login.
    /// </summary>
    public bool LowMemoryActive { get; set; }

    public AutoZoomStrength PlacementZoomStrength { get; set; }

    public bool HideRechargeConfirmation { get; set; }

    public bool HideDebrisCleanConfirmation { get; set; }

    public bool HideUpgradePins { get; set; }

    public bool HideTreasureChestResetTimePins { get; set; }

    public bool HideAdvisorHints { get; set; }

    public bool HideCollectTicketOfficeWatchVideoPopup { get; set; }

    [JsonProperty("hide_pma_task_popup")]
    public bool HidePmaTaskPopUp { get; set; }

    public bool UseExtendedZoom { get; set; }

    public bool HideVisitorBubbles { get; set; }

    public bool HideCompletedProductCollections { get; set; }

    /// <summary>
    /// True means 30 frames per second, false 60.
    /// </summary>
    public bool LockFPS { get; set; }

    public bool HideShinyVisuals { get; set; }

    /// <summary>
    /// On by default, and it stays on when the JSON that is read has no such key.
    /// </summary>
    [JsonProperty("auto_light_mode")]
    public bool NoctaAutoLightModeEnabled { get; set; } = true;

    [JsonProperty("light_value")]
    public float NoctaLightValue { get; set; }

    public bool MoreTransparentWater { get; set; }

    public bool HideSnowEffect { get; set; }

    [JsonProperty("hide_xp_bonus_text")]
    public bool HideBonusXPText { get; set; }

    public bool SkipAutoGpgsLogin { get; set; }
}
