/*
 * Carries one park of the offer from JSON to the rest of the game, which reads it through
 * IParkTemplate. Newtonsoft.Json fills the setters; the feature comes as a name and is looked up
 * on the way in.
 */
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Kinds;

/// <inheritdoc cref="IParkTemplate"/>
public sealed class VOParkTemplate : IParkTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public ParkType Type { get; set; }

    [JsonProperty("extensions")]
    public List<VOParkExtension> ExtensionTemplates { get; set; } = [];

    IReadOnlyList<VOParkExtension> IParkTemplate.ExtensionTemplates => ExtensionTemplates;

    public string SceneName { get; set; } = "";

    public IBasePrice? Price { get; set; }

    [JsonIgnore]
    public UnlockableFeature? Unlock { get; set; }

    public IReadOnlyList<ShopCategoryHierarchy> MainCategories { get; set; } = [];

    /// <summary>
    /// Looked up at each read: the Id "park_main" gives the key "park_main_name".
    /// </summary>
    [JsonIgnore]
    public string LocalizedName => Loca.Get($"{Id}_name");

    /// <summary>A feature that this version doesn't know must not cost the park.</summary>
    [JsonProperty("unlock")]
    private string? UnlockName
    {
        set
        {
            // The assignment within the test keeps what was found: null skips the lookup, while an
            // unknown name leaves Unlock null and is only logged.
            if (value is not null && (Unlock = UnlockableFeatures.Find(value)) is null) Log.Warning($"There is no feature \"{value}\".");
        }
    }
}
