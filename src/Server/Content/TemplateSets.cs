using System.Text.Json;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Content;

/// <summary>The template sets that the client fetches before anyone logs in. They are the same for everybody, so each is made once.</summary>
internal sealed class TemplateSets(FeatureIndex features) : IFeature
{
    private readonly Lazy<Dictionary<string, JsonElement>> sets = new(() => features.Templates
        .GroupBy(part => $"{part.Set.Service}/{part.Set.Name ?? part.Handler.WireName}", StringComparer.OrdinalIgnoreCase)
        .ToDictionary(set => set.Key, Make, StringComparer.OrdinalIgnoreCase));

    public IReadOnlyDictionary<string, JsonElement> All => sets.Value;

    [Call("templates")]
    public IEnumerable<JsonElement> GetTemplates(TemplateRequest[] requests) => [.. requests.Select(request =>
        sets.Value.TryGetValue($"{request.Service}/{request.Method}", out var set) ? set
            : throw new Refusal($"There are no templates \"{request.Service}\"/\"{request.Method}\"."))];

    private static JsonElement Make(IGrouping<string, (TemplatesAttribute Set, Handler Handler)> parts) =>
        parts.First().Set.Member is null
            ? Wire.Element(parts.Single().Handler.Invoke(null))
            : Wire.Element(parts.ToDictionary(part => part.Set.Member!, part => part.Handler.Invoke(null)));

    public sealed record TemplateRequest(string Service, string Method);
}
