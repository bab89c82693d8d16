using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>What all things of one sort have in common.</summary>
public abstract class VOParkObjectTemplate
{
    /// <summary>A word such as "deco_tree_oak".</summary>
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();
}
