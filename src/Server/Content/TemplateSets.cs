using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// The template sets that the client fetches before anyone logs in. They are the same for everybody, and made anew only when a new day
/// moves the dates in them.
/// </summary>
internal sealed class TemplateSets(FeatureIndex features, ServerOptions options) : IFeature
{
    private readonly Lock making = new();
    private (DateTime Day, Dictionary<string, JsonElement> Sets) made;

    /// <summary>Any thread may ask.</summary>
    public IReadOnlyDictionary<string, JsonElement> All
    {
        get
        {
            var today = options.Time.GetLocalNow().Date;
            lock (making)
            {
                if (made.Day != today) made = (today, MakeAll());
                return made.Sets;
            }
        }
    }

    [Call("templates")]
    public IEnumerable<JsonElement> GetTemplates(TemplateRequest[] requests) => [.. requests.Select(request =>
        All.TryGetValue($"{request.Service}/{request.Method}", out var set) ? set
            : throw new Refusal($"There are no templates \"{request.Service}\"/\"{request.Method}\"."))];

    private Dictionary<string, JsonElement> MakeAll() => features.Templates
        .GroupBy(part => $"{part.Set.Service}/{part.Set.Name ?? part.Handler.WireName}", StringComparer.OrdinalIgnoreCase)
        .ToDictionary(set => set.Key, Make, StringComparer.OrdinalIgnoreCase);

    private static JsonElement Make(IGrouping<string, (TemplatesAttribute Set, Handler Handler)> parts) =>
        parts.First().Set.Member is null
            ? Wire.Element(parts.Single().Handler.Invoke(null))
            : Wire.Element(parts.ToDictionary(part => part.Set.Member!, part => part.Handler.Invoke(null)));

    public sealed record TemplateRequest(string Service, string Method);
}
