using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>The stamps that are on the card, and those that are to land on it.</summary>
public sealed class StampNotificationData() : StandardNotificationData(true)
{
    public int CurrentStamps { get; init; }
    public int AddedStamps { get; init; }

    /// <summary>The new ones have filled the card: called once when the player has seen that.</summary>
    public Action? OnFull { get; init; }

    /// <summary>New stamps are always worth a look. Who has them before his eyes needn't see the card once more.</summary>
    public override bool Equals(INotificationData other) => other is StampNotificationData { AddedStamps: 0 };
}
