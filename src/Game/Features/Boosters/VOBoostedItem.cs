using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoostedItem"/>
public sealed record VOBoostedItem([property: JsonProperty("item_id")] MongoId ItemId, [property: JsonIgnore] IProductTemplate ItemTemplate)
    : IBoostedItem;
