using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.CrossPromotion.WebPage;

/// <summary>Says which address answers for the catalogue and for installations.</summary>
public sealed record APIEndpoint([property: JsonProperty("endpoint")] string Endpoint);
