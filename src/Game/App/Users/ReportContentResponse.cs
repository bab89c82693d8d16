using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server's answer to a report.</summary>
public sealed class ReportContentResponse
{
    [JsonProperty("success")]
    public bool Success { get; set; }

    /// <summary>A web page where the player can say more, if there is one.</summary>
    [JsonProperty("link")]
    public string Link { get; set; } = "";
}
