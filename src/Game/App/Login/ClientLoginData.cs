/*
 * Collects the client's version and device details when an instance is created, through property
 * initialisers, so a current world with a Machine system must exist by then. The settable
 * properties are left to the caller.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Login;

/// <summary>What the client tells of itself when it logs in.</summary>
public sealed class ClientLoginData
{
    private static Machine Machine => World.Current.System<Machine>();

    public enum LoginType
    {
        standard = 0,
        freshinstall = 1,
        forcenew = 2,
        identifierchange = 3,
    }

    public string? Language { get; set; }

    [JsonProperty]
    public string ClientVersion { get; } = Bootstrap.GameVersion;

    [JsonProperty]
    public string Platform { get; } = Machine.Platform;

    [JsonProperty]
    public string Hardware { get; } = Machine.Model;

    [JsonProperty]
    public string ClientOs { get; } = Machine.System;

    /// <summary>
    /// The explicit key is needed because snake_case naming would turn Logintype into "logintype",
    /// without the underscore.
    /// </summary>
    [JsonProperty("login_type")]
    public LoginType Logintype { get; set; }

    public string? OldIdentifier { get; set; }

    public override string ToString() => $"{Platform} | v{ClientVersion} | HW:{Hardware} | OS:{ClientOs}";
}
