using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>The news of another visitor, which gives way to all others.</summary>
public sealed class NewVisitorNotificationData : BaseNotificationData
{
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override PopupPriority Priority => PopupPriority.PRIORITY_LOW;
}
