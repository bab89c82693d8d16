using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;
using Halvorn.Engine.Assets;
using Halvorn.Fennic.Rules.Login;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Resources;

/// <summary>Tells the client whether what it has kept on its disk is still what the server serves.</summary>
internal sealed class ResourceConfig(TemplateSets templates, Texts texts, ServerOptions options) : IFeature
{
    /// <summary>The client takes keys that are closer than this for the same.</summary>
    private const int Tolerance = 10;

    private int? version;

    [Call("util")]
    public object GetResourceConfig(Turn turn, string? gameVersion) =>
        new Config(VersionIn(turn.Documents), new Dictionary<string, string> { ["Android"] = $"{VersionIn(turn.Documents)}" });

    [Call("util")]
    public int GetLastRecacheDate(Turn turn) => VersionIn(turn.Documents);

    /// <summary>Differs as soon as a template or a text does. To make them all takes longer than to see that nothing has changed.</summary>
    private int VersionIn(Documents documents)
    {
        if (version is { } known) return known;
        var (last, origin) = (documents.Get<Last>(""), Origin());
        if (last.Origin != origin) (last.Origin, last.Version) = (origin, Make());
        return (int)(version = last.Version);
    }

    private int Make()
    {
        var all = Wire.Write(new { Sets = templates.All, Texts = Texts.Languages.Select(texts.In) });
        return (int)(BitConverter.ToUInt32(SHA256.HashData(all)) % (int.MaxValue / Tolerance)) * Tolerance;
    }

    /// <summary>Stands for all that templates and texts are made of: the files, the code, the options and, as some have dates, the day.</summary>
    private string Origin()
    {
        var code = (typeof(IFeature).Module.ModuleVersionId, typeof(GameVersion).Module.ModuleVersionId);
        var terms = options with { DataFolder = "", ContentFolder = "", Port = 0 };
        var files = new[] { "tables", "texts" }.SelectMany(folder => Directory.EnumerateFiles(Path.Combine(options.ContentFolder, folder)))
            .Order(StringComparer.Ordinal).Select(file => (Path.GetFileName(file), File.ReadAllBytes(file)));
        return BundleDigest.Of(files.Append(("", Encoding.UTF8.GetBytes($"{code} {terms} {options.Time.GetLocalNow():yyyy-MM-dd}"))));
    }

    /// <summary>The version that was served last, and what it stood for.</summary>
    [Document("ContentVersion")]
    private sealed class Last
    {
        public string Origin { get; set; } = "";
        public int Version { get; set; }
    }

    private sealed record Config(
        [property: JsonPropertyName("LastRecacheDate")] int LastRecacheDate,
        [property: JsonPropertyName("CrcVersions")] IReadOnlyDictionary<string, string> CrcVersions);
}
