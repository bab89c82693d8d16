/*
 * Carries one product collection as data that Newtonsoft.Json can fill, except for the collected
 * products, which other code must set, and the name, which is looked up from the id.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Collections;

/// <inheritdoc cref="IProductCollection"/>
public sealed class VOProductCollection : IProductCollection
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    public ProductCollectionCategory Category { get; set; }

    public IReadOnlyList<string> ProductIds { get; set; } = [];

    public IAction Reward { get; set; } = null!;

    /// <summary>Without any, it belongs to all parks.</summary>
    public List<ParkType>? ParkTypes { get; set; }

    /// <summary>It is open to everybody.</summary>
    public bool Available { get; set; }

    [JsonIgnore]
    public IReadOnlyList<string>? CollectedProductIds { get; set; }

    /// <summary>
    /// Looked up on each read, never stored: the id "birds" gives the key "birds_name".
    /// </summary>
    [JsonIgnore]
    public string Name => Loca.Get($"{Id}_name");
}
