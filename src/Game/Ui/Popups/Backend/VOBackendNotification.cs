using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Ui.Popups.Backend;

/// <summary>Something that the server has to tell the player.</summary>
public sealed class VOBackendNotification
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = null!;

    /// <summary>Says who turns it into a popup.</summary>
    public int Type { get; set; }

    /// <summary>Only who shows it knows what is in it.</summary>
    public JToken? Params { get; set; }
}
