using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>What the stamp shop offers.</summary>
public sealed class StampChooseAnimalNotificationData() : StandardNotificationData(true)
{
    public required IReadOnlyList<IPremiumAccountStampTemplate> StampTemplates { get; init; }

    /// <summary>The player may choose; otherwise he only looks.</summary>
    public bool IsCollectible { get; init; } = true;
}
