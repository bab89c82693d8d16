using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Texts;

/// <summary>A single text.</summary>
public sealed class GetLocalizationResponse
{
    /// <summary>Its key.</summary>
    public string hash { get; set; } = "";

    [JsonProperty("value")]
    public string Value { get; set; } = "";
}
