using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Texts;

/// <summary>A single text.</summary>
public sealed class GetLocalizationResponse
{
    [JsonProperty("hash")]
    public string Key { get; set; } = "";

    [JsonProperty("value")]
    public string Value { get; set; } = "";
}
