using Newtonsoft.Json;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettings"/>
public sealed class Settings : ISettings
{
    [JsonProperty("avatar_id")]
    public string? AvatarId { get; set; }

    [JsonProperty("invite_enabled")]
    public bool AllowFriendRequests { get; set; }

    [JsonProperty("popup_notification_filter")]
    public NotificationFilter PopupNotificationFilterLevel { get; set; }

    [JsonProperty("username_validated")]
    public bool UsernameValidated { get; set; }

    [JsonProperty("notification_building_finished_enabled")]
    public bool NotificationBuildingFinishedEnabled { get; set; }

    [JsonProperty("notification_breeding_complete_enabled")]
    public bool NotificationBreedingCompleteEnabled { get; set; }

    [JsonProperty("notification_task_expired_enabled")]
    public bool NotificationTaskExpiredEnabled { get; set; }

    [JsonProperty("notification_upgrade_finished_enabled")]
    public bool NotificationUpgradeFinishedEnabled { get; set; }

    [JsonProperty("notification_ticket_office_full_enabled")]
    public bool NotificationTicketOfficeFullEnabled { get; set; }

    [JsonProperty("notification_guild_contest_enabled")]
    public bool NotificationGuildContestsEnabled { get; set; }

    [JsonProperty("notification_event_supplier_enabled")]
    public bool NotificationEventSupplierEnabled { get; set; }

    [JsonProperty("notification_pma_time_enabled")]
    public bool NotificationPmaTimeEnabled { get; set; }

    [JsonProperty("notification_pma_task_enabled")]
    public bool NotificationPmaTaskEnabled { get; set; }

    [JsonProperty("low_memory_active")]
    public bool LowMemoryActive { get; set; }

    [JsonProperty("placement_zoom_strength")]
    public AutoZoomStrength PlacementZoomStrength { get; set; }

    [JsonProperty("hide_recharge_confirmation")]
    public bool HideRechargeConfirmation { get; set; }

    [JsonProperty("hide_debris_clean_confirmation")]
    public bool HideDebrisCleanConfirmation { get; set; }

    [JsonProperty("hide_upgrade_pins")]
    public bool HideUpgradePins { get; set; }

    [JsonProperty("hide_treasure_chest_reset_time_pins")]
    public bool HideTreasureChestResetTimePins { get; set; }

    [JsonProperty("hide_advisor_hints")]
    public bool HideAdvisorHints { get; set; }

    [JsonProperty("hide_collect_ticket_office_watch_video_popup")]
    public bool HideCollectTicketOfficeWatchVideoPopup { get; set; }

    [JsonProperty("hide_pma_task_popup")]
    public bool HidePmaTaskPopUp { get; set; }

    [JsonProperty("use_extended_zoom")]
    public bool UseExtendedZoom { get; set; }

    [JsonProperty("hide_visitor_bubbles")]
    public bool HideVisitorBubbles { get; set; }

    [JsonProperty("hide_completed_product_collections")]
    public bool HideCompletedProductCollections { get; set; }

    [JsonProperty("lock_fps")]
    public bool LockFPS { get; set; }

    [JsonProperty("hide_shiny_visuals")]
    public bool HideShinyVisuals { get; set; }

    [JsonProperty("auto_light_mode")]
    public bool NoctaAutoLightModeEnabled { get; set; } = true;

    [JsonProperty("light_value")]
    public float NoctaLightValue { get; set; }

    [JsonProperty("more_transparent_water")]
    public bool MoreTransparentWater { get; set; }

    [JsonProperty("hide_snow_effect")]
    public bool HideSnowEffect { get; set; }

    [JsonProperty("hide_xp_bonus_text")]
    public bool HideBonusXPText { get; set; }

    [JsonProperty("skip_auto_gpgs_login")]
    public bool SkipAutoGpgsLogin { get; set; }
}
