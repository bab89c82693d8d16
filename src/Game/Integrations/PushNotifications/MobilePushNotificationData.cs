using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>A note for the player, and when it is due.</summary>
/// <param name="ObjectId">What it is about, where there can be several of its type.</param>
public sealed record MobilePushNotificationData(string Title, string Text, DateTime FireTime, PushNotificationType Type, MongoId? ObjectId)
{
    public string? LargeIconName { get; init; }
}
