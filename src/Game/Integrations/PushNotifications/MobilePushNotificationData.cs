using System.Numerics;
using Halvorn.Engine.Device;
using Halvorn.Fennic.App.Ids;
using Marvet.PushNotifications;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>A note for the player, and when it is due. One of the same kind about the same thing takes its place.</summary>
public sealed class MobilePushNotificationData : PushNotificationData<PushNotificationType>
{
    /// <param name="title">Stands above it.</param>
    /// <param name="text">What it says.</param>
    /// <param name="fireTime">In universal time.</param>
    /// <param name="kind">What it is about.</param>
    /// <param name="objectId">Which one, where there can be several.</param>
    public MobilePushNotificationData(string title, string text, DateTime fireTime, PushNotificationType kind, MongoId? objectId)
        : base(title, text, fireTime, kind)
    {
        (Kind, UniqueId) = (kind, IdOf(kind, objectId));
        SetId(UniqueId);
    }

    public MobilePushNotificationData(string text, int seconds, PushNotificationType kind, MongoId? objectId)
        : this(Product.Name, text, seconds, kind, objectId) { }

    public MobilePushNotificationData(string title, string text, int seconds, PushNotificationType kind, MongoId? objectId)
        : this(title, text, BasePushNotificationService.CurrentTime().AddSeconds(seconds), kind, objectId) { }

    public MobilePushNotificationData(string text, float hours, PushNotificationType kind, MongoId? objectId)
        : this(Product.Name, text, hours, kind, objectId) { }

    public MobilePushNotificationData(string title, string text, float hours, PushNotificationType kind, MongoId? objectId)
        : this(title, text, BasePushNotificationService.CurrentTime().AddHours(hours), kind, objectId) { }

    public MobilePushNotificationData(
        string title, string text, DateTime fireTime, Vector4 headerColor, PushNotificationType kind, MongoId? objectId)
        : this(title, text, fireTime, kind, objectId) => HeaderColor = headerColor;

    public MobilePushNotificationData(
        string title, string text, DateTime fireTime, float repeatInterval, PushNotificationType kind, MongoId? objectId)
        : this(title, text, fireTime, kind, objectId) => (IsRepeating, RepeatInterval) = (true, repeatInterval);

    public MobilePushNotificationData(
        string title, string text, DateTime fireTime, string smallIconName, string largeIconName, PushNotificationType kind,
        MongoId? objectId)
        : this(title, text, fireTime, kind, objectId) => (SmallIconName, LargeIconName) = (smallIconName, largeIconName);

    public PushNotificationType Kind { get; }
    public int UniqueId { get; }

    /// <summary>The last two digits tell the kind, the others the thing.</summary>
    public static int IdOf(PushNotificationType kind, MongoId? objectId)
    {
        const int Kinds = 100;
        if (objectId?.Value is not { } text) return (int)kind;
        var hash = text.Aggregate(0u, static (sum, sign) => unchecked((sum * 31) + sign));
        return unchecked((int)kind + (int)(hash - (hash % Kinds)));
    }
}
