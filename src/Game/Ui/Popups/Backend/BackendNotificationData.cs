using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>What a popup shows that the server has asked for.</summary>
public class BackendNotificationData() : StandardNotificationData(true)
{
    public required MongoId Id { get; init; }

    /// <summary>The server tells things once, even if they sound alike.</summary>
    public override bool Equals(INotificationData other) => false;
}
