using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>The words of a note, by their keys.</summary>
public sealed record VOPushNotificationTemplate(
    [property: JsonProperty("hashkey_header")] string TitleKey, [property: JsonProperty("hashkey_text")] string TextKey, string? Icon);
