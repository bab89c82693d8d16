using Halvorn.Fennic.Rules.Safekeeping;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Login;

/// <summary>The server's answer to a login.</summary>
public class ValidateLoginResponse
{
    /// <summary>A <see cref="LoginResult"/>. A reason may follow after a slash.</summary>
    public string Auth { get; set; } = "";

    public string? SupportId { get; set; }

    /// <summary>The texts that are needed before the others are loaded.</summary>
    [JsonProperty("loca")]
    public Dictionary<string, string>? PreLoginLoca { get; set; }

    public DateTime? ServerTime { get; set; }

    /// <summary>What damage to the server's files has cost since the last login.</summary>
    public Setback Setback { get; set; }
}
