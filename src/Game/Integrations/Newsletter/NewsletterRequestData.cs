using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Newsletter;

/// <summary>What the newsletter's service is sent.</summary>
/// <param name="Hash">Shows that the question comes from one of the publisher's games.</param>
/// <param name="ZadaDodiID">The publisher's number of this game.</param>
/// <param name="Language">Two letters.</param>
public sealed record NewsletterRequestData(
    [property: JsonProperty("hash")] string Hash, [property: JsonProperty("email")] string Email,
    [property: JsonProperty("publishergameid")] int ZadaDodiID, [property: JsonProperty("language")] string Language);
