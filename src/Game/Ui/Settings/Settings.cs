using Newtonsoft.Json;

namespace Halvorn.Fennic.Ui.Settings;

/// <inheritdoc cref="ISettings"/>
public sealed class Settings : ISettings
{
    [JsonProperty("invite_enabled")]
    public bool AllowFriendRequests { get; set; }

    [JsonProperty("username_validated")]
    public bool UsernameValidated { get; set; }
}
