namespace Halvorn.Fennic.Ui.Popups;

/// <summary>What may be told several times in the same words: two lions can be born at once.</summary>
public sealed class MultiplePossibleNotificationData() : StandardNotificationData(true)
{
    public override bool Equals(INotificationData other) => ReferenceEquals(other, this);
}
