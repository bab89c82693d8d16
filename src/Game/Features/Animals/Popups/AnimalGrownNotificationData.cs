namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>What the player may do with babies that have come of age.</summary>
public class AnimalGrownNotificationData : AnimalViewNotificationData
{
    /// <summary>He may pay to keep them small.</summary>
    public bool ShowExtendTimeOption { get; set; } = true;

    /// <summary>Called when the first one grows up.</summary>
    public Action? OnConfirm { get; set; }

    /// <summary>Called when the first one stays small.</summary>
    public Action? OnExtend { get; set; }
}
