/*
 * Holds one card as the server sends it, and finds its product by id.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoosterItem"/>
public sealed class VOBoosterItem : IBoosterItem
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public MongoId ProductId { get; set; } = new();

    public bool Opened { get; set; }

    /// <summary>
    /// Looked up at the first reading and then kept, so a later change of ProductId doesn't reach
    /// it.
    /// </summary>
    [JsonIgnore]
    public IProductTemplate Product => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate($"{ProductId}");
}
