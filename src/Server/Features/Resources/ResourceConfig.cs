using System.Security.Cryptography;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Resources;

/// <summary>Tells the client whether what it has kept on its disk is still what the server serves.</summary>
internal sealed class ResourceConfig(TemplateSets templates, Texts texts) : IFeature
{
    /// <summary>The client takes keys that are closer than this for the same.</summary>
    private const int Tolerance = 10;

    /// <summary>Differs as soon as a template or a text does.</summary>
    private readonly Lazy<int> version = new(() => (int)(BitConverter.ToUInt32(SHA256.HashData(
        Wire.Write(new { Sets = templates.All, Texts = Texts.Languages.Select(texts.In) })) ) % (int.MaxValue / Tolerance)) * Tolerance);

    [Call("util")]
    public object GetResourceConfig(string? gameVersion) =>
        new Config(version.Value, new Dictionary<string, string> { ["Android"] = $"{version.Value}" });

    [Call("util")]
    public int GetLastRecacheDate() => version.Value;

    private sealed record Config(
        [property: JsonPropertyName("LastRecacheDate")] int LastRecacheDate,
        [property: JsonPropertyName("CrcVersions")] IReadOnlyDictionary<string, string> CrcVersions);
}
