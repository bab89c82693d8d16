using Newtonsoft.Json;

namespace Halvorn.Fennic.Integrations.Newsletter;

/// <summary>Whether an address was accepted.</summary>
internal sealed record NewsletterResponseData([property: JsonProperty("code")] int Code);
