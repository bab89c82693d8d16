using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Templates;

/// <summary>One set of static data, named by the server's service and method.</summary>
[JsonObject(MemberSerialization.OptIn)]
public interface ITemplateRequest
{
    [JsonProperty]
    string Service { get; }

    [JsonProperty]
    string Method { get; }

    /// <summary>The set lay on the disk, and the server isn't asked for it.</summary>
    bool LoadedFromCache { get; }

    /// <summary>The set is being read on another thread.</summary>
    [JsonIgnore]
    bool IsReading { get; }

    /// <summary>Reads the set if it lies on the disk.</summary>
    void TryLoadFromCache();

    /// <summary>Reads what the server has sent.</summary>
    void Read(JToken? result);

    /// <summary>Hands the set to its requester, once it is read.</summary>
    /// <param name="result">What the server has sent; nothing if the set comes from the disk.</param>
    void ProcessResult(JToken? result);
}
