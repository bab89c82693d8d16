/*
 * Stands between the game's features and the service that plans notes. Both ways of sending go
 * through Prepare, which decides whether the note may be planned and changes the caller's object
 * in place. Cancelling skips that check and needs only the service. The templates come with the
 * answer to GetRequest and are searched by GetTemplatesById. Shutting the manager down withdraws
 * what is still planned.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Instances;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <inheritdoc cref="IPushNotificationsManager"/>
public partial class PushNotificationsManager(IMessageBus messageBus, IInstanceManager instances, ILocalization localization)
    : InitializableService(messageBus), IPushNotificationsManager, ITemplateRequester
{
    public List<VOPushNotificationTemplate> Templates { get; private set; } = [];

    /// <summary>
    /// Looked up at each use. Callers first make sure that the service is registered, through
    /// Prepare or HasService.
    /// </summary>
    private static MobileNotificationService Notes => PublisherServices.GetService<MobileNotificationService>();

    /// <summary>
    /// The player has to be in a park of his own. A localization that isn't IInitializable counts
    /// as not ready.
    /// </summary>
    public virtual bool MaySendNotifications() =>
        instances is { Current: not null, IsOwn: true } && localization is IInitializable { IsInitialized: true }
        && PublisherServices.HasService<MobileNotificationService>();

    public virtual void SendNotification(MobilePushNotificationData data)
    {
        if (Prepare(data)) Notes.ScheduleNotification(data);
    }

    public virtual void SendNotificationIfEarlier(MobilePushNotificationData data)
    {
        if (Prepare(data)) Notes.ScheduleNotificationIfEarlier(data);
    }

    /// <summary>
    /// The id is worked out again from type and object, so both have to be the same as when the
    /// note was planned.
    /// </summary>
    public virtual void CancelNotification(PushNotificationType type, MongoId? objectId)
    {
        // Wherever the player is: what he waits for may be done in a friend's park as well.
        if (PublisherServices.HasService<MobileNotificationService>())
            Notes.UnscheduleNotification(MobilePushNotificationData.IdOf(type, objectId));
    }

    /// <summary>
    /// Finds part of an id, with regard to case. An empty text matches every template, and before
    /// the templates arrive the result is empty.
    /// </summary>
    public virtual IReadOnlyList<VOPushNotificationTemplate> GetTemplatesById(string id) =>
        Templates.FindAll(template => $"{template.Id}".Contains(id, StringComparison.Ordinal));

    public virtual ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOPushNotificationTemplate>>((received, _) => Templates = received, "util", "getPushNotificationConfig");

    /// <summary>Texts write signs that no keyboard has as "0x1F389". A number that is no sign stays as it is.</summary>
    public static string ConvertCharacterCodes(string text) => CharacterCode().Replace(text, static code =>
        int.TryParse(code.Groups[1].ValueSpan, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var sign) && Rune.IsValid(sign)
            ? new Rune(sign).ToString() : code.Value);

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        if (PublisherServices.HasService<MobileNotificationService>()) Notes.Forget();
    }

    private bool Prepare(MobilePushNotificationData data)
    {
        // A note that is due at this very moment is dropped too, and its data stays unchanged.
        if (!MaySendNotifications() || data.FireTime <= EpochTime.FromDelta(0).DateTime) return false;
        data.SmallIconName = "notify_icon_small";
        (data.Title, data.Text) = (ConvertCharacterCodes(data.Title), ConvertCharacterCodes(data.Text));
        return true;
    }

    /// <summary>
    /// Takes whole words only: "0x41" matches with "41" in the group and becomes "A", while "a0x41"
    /// has no word boundary before the 0 and stays.
    /// </summary>
    [GeneratedRegex(@"\b0x([a-f0-9]+)\b", RegexOptions.IgnoreCase)]
    private static partial Regex CharacterCode();
}
