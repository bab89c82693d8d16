using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Portal;

/// <summary>With this, the game server lets the player in.</summary>
public sealed class PortalLoginResponse
{
    [JsonProperty("token")]
    public string? AccessToken { get; set; }

    [JsonProperty("token_secret")]
    public string? Secret { get; set; }
}
