using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>The words of a note, by their keys.</summary>
public sealed record VOPushNotificationTemplate(
    [property: JsonProperty("hashkey_header")] string TitleKey, [property: JsonProperty("hashkey_text")] string TextKey, string? Icon)
{
    [JsonProperty("_id")]
    public MongoId Id { get; init; } = new();

    public int MaxLevel { get; init; }

    /// <summary>For reminders: how long the player has to be away.</summary>
    public int SecondsAfterLogout { get; init; }
}
