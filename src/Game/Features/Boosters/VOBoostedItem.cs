using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoostedItem"/>
public sealed class VOBoostedItem(MongoId itemId) : IBoostedItem
{
    public MongoId ItemId => itemId;

    /// <summary>Looked up when it is needed: the products may come after the packs.</summary>
    [JsonIgnore]
    public IProductTemplate ItemTemplate => field ??= ServiceLocator.GetService<IProductManager>().GetTemplate($"{ItemId}");
}
