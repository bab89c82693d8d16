/*
 * One stack of a product, read by its converter and then changed in place by the warehouse.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Items;

/// <inheritdoc/>
[JsonConverter(typeof(VOUserProductConverter))]
public class VOUserProduct : IUserProduct
{
    public MongoId Id { get; set; } = new();
    public string ProductId { get; set; } = "";
    public int Count { get; set; }
    public int XpCount { get; set; }
    public int BuyCount { get; set; }
    public EpochTime? LastUpdated { get; set; }
    public int ExtendedBuyCount { get; set; }
    public IUserProductInfo? Info { get; set; }
    public bool ManuallyUnlocked { get; set; }
    public int BuyLimitActionIncrease { get; set; }

    /// <summary>
    /// It isn't read from the record; the warehouse sets it through ToggleNew.
    /// </summary>
    [JsonIgnore]
    public bool IsNew { get; set; }

    /// <summary>The product manager sets it before the stack reaches the warehouse.</summary>
    [JsonIgnore]
    public IProductTemplate ProductTemplate { get; set; } = null!;

    /// <summary>
    /// The warehouse tells stacks of one product apart by their info, so it can be set only once; a
    /// second call throws even with the same info.
    /// </summary>
    public void SetInfo(IUserProductInfo info) =>
        Info = Info is null ? info : throw new InvalidOperationException("may not override existing info!");
}
