namespace Halvorn.Fennic.Ui.Settings;

/// <summary>What the player has set. The account keeps it, so that it is the same on each device.</summary>
public interface ISettings
{
    /// <summary>The chosen profile picture.</summary>
    string? AvatarId { get; set; }

    /// <summary>Other players may send friend requests.</summary>
    bool AllowFriendRequests { get; set; }

    /// <summary>Popups that the player doesn't want.</summary>
    NotificationFilter PopupNotificationFilterLevel { get; set; }

    /// <summary>The player has chosen a name.</summary>
    bool UsernameValidated { get; set; }

    bool NotificationBuildingFinishedEnabled { get; set; }
    bool NotificationBreedingCompleteEnabled { get; set; }
    bool NotificationTaskExpiredEnabled { get; set; }
    bool NotificationUpgradeFinishedEnabled { get; set; }
    bool NotificationTicketOfficeFullEnabled { get; set; }
    bool NotificationGuildContestsEnabled { get; set; }
    bool NotificationEventSupplierEnabled { get; set; }
    bool NotificationPmaTimeEnabled { get; set; }
    bool NotificationPmaTaskEnabled { get; set; }

    /// <summary>Fewer things and effects, for small machines.</summary>
    bool LowMemoryActive { get; set; }

    /// <summary>How near the camera comes while something is placed.</summary>
    AutoZoomStrength PlacementZoomStrength { get; set; }

    /// <summary>Toys and cleaning places are refilled without a question.</summary>
    bool HideRechargeConfirmation { get; set; }

    bool HideDebrisCleanConfirmation { get; set; }
    bool HideUpgradePins { get; set; }
    bool HideTreasureChestResetTimePins { get; set; }
    bool HideAdvisorHints { get; set; }
    bool HideCollectTicketOfficeWatchVideoPopup { get; set; }
    bool HidePmaTaskPopUp { get; set; }

    /// <summary>The camera can go farther away.</summary>
    bool UseExtendedZoom { get; set; }

    bool HideVisitorBubbles { get; set; }
    bool HideCompletedProductCollections { get; set; }

    /// <summary>30 frames a second in place of 60.</summary>
    bool LockFPS { get; set; }

    /// <summary>Rare colours don't glitter.</summary>
    bool HideShinyVisuals { get; set; }

    /// <summary>The light of the night house follows the clock.</summary>
    bool NoctaAutoLightModeEnabled { get; set; }

    /// <summary>How bright the player has made the night house, from 0 to 1.</summary>
    float NoctaLightValue { get; set; }

    bool MoreTransparentWater { get; set; }
    bool HideSnowEffect { get; set; }
    bool HideBonusXPText { get; set; }
    bool SkipAutoGpgsLogin { get; set; }
}
