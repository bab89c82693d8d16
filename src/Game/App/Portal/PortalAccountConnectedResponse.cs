using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Portal;

/// <summary>Whether a portal account opens a game account, and whose.</summary>
public sealed class PortalAccountConnectedResponse
{
    /// <summary>1, or a <see cref="Login.LoginResult"/> that says why not.</summary>
    [JsonProperty("result")]
    public int Result { get; set; }

    [JsonProperty("userName")]
    public string UserName { get; set; } = "";

    [JsonProperty("userLevel")]
    public int UserLevel { get; set; }
}
