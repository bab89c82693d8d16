using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>One set of static data, named by the server's service and method.</summary>
[JsonObject(MemberSerialization.OptIn)]
public interface ITemplateRequest
{
    [JsonProperty("service")]
    string Service { get; }

    [JsonProperty("method")]
    string Method { get; }

    /// <summary>Hands the set to its requester.</summary>
    void ProcessResult(JToken? result);
}
