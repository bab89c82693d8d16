using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Errors;

/// <summary>Notes in the server's log what clients report about themselves.</summary>
internal sealed class ClientReports(ILogger<ClientReports> log) : IFeature
{
    private const int LongestText = 4000;

    [Call("util")]
    public void ThrowException(string type, [MaxLength(Doorman.LargestRequestBytes)] string text, string? stream = null) =>
        log.LogWarning("A client reports {Type} {Stream}: {Text}", type, stream, text.Length > LongestText ? text[..LongestText] : text);

    /// <summary>Which advertisement has brought a player, and by which id the counting of advertisements knows his device.</summary>
    [Call("user")]
    public void AdjustData(Origin origin) =>
        log.LogInformation("A player has come by {Campaign} on the device {AdId}.", origin.Campaign, origin.AdId);

    /// <summary>How far a player has come in his first minutes.</summary>
    [Call("HealthStats")]
    public void SendStatus(int status) => log.LogInformation("A client has reached {Status}.", status);

    /// <summary>The service that counts the advertisements names these.</summary>
    internal sealed record Origin(string? Campaign, [property: JsonPropertyName("AdId")] string? AdId);
}
