using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The news of another visitor, which gives way to all others.</summary>
public sealed class NewVisitorNotificationData : BaseNotificationData
{
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override PopupPriority Priority => PopupPriority.PRIORITY_LOW;

    /// <summary>Who places several things in a row is only told what they have come to.</summary>
    public override bool TakesPlaceOf(INotificationData other) => other is NewVisitorNotificationData;
}
