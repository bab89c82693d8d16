using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Calls;

/// <summary>Tells how fresh the server's data is, so that the client keeps what has not changed.</summary>
public sealed class GetResourceConfigData
{
    [JsonProperty("LastRecacheDate")]
    public int LastRecacheDate { get; set; }

    /// <summary>The version of the packs for each platform.</summary>
    [JsonProperty("CrcVersions")]
    public Dictionary<string, string> CrcVersions { get; set; } = [];
}
