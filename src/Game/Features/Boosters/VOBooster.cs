using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBooster"/>
public sealed class VOBooster : IBooster
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public MongoId TemplateId { get; set; } = new();

    [JsonProperty("level")]
    public int UserLevel { get; set; }

    public bool Opened { get; set; }

    /// <summary>The server has been asked what lies in it.</summary>
    public bool isOpening { get; set; }

    /// <summary>In the server's order.</summary>
    public List<VOBoosterItem> Items { get; set; } = [];

    IReadOnlyList<IBoosterItem> IBooster.Items => Items;

    /// <summary>The player has taken what he has turned over.</summary>
    [JsonIgnore]
    public bool Redeemed { get; set; }

    [JsonIgnore]
    public bool ServerResponded { get; set; }

    /// <summary>Its cards lie on the table, or will as soon as there is room.</summary>
    [JsonIgnore]
    public bool IsInPlay => Opened && !Redeemed;

    [JsonIgnore]
    public int Revealed => Items.Count(static card => card.Opened);
}
