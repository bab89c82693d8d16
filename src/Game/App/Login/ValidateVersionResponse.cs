using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Login;

/// <summary>Whether this version may play, and what to tell the player if not.</summary>
public sealed class ValidateVersionResponse
{
    public bool Valid { get; set; }
    public string? Title { get; set; }
    public string? Content { get; set; }

    /// <summary>The texts that are needed before the others are loaded.</summary>
    [JsonProperty("loca")]
    public Dictionary<string, string>? PreLoginLoca { get; set; }
}
