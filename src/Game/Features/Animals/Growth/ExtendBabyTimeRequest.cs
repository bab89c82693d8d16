/*
 * Hands a single animal to the base request as a list of one, so price, check and extension work
 * as they do for many.
 */
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>Keeps one baby small.</summary>
public class ExtendBabyTimeRequest(AnimalDataProvider animal) : BaseExtendBabyTimeRequest([animal])
{
    /// <summary>
    /// The constructor passes exactly one animal, so the index holds.
    /// </summary>
    public AnimalDataProvider Animal => Animals[0];

    public override string CommandName => "extendBabyTime";

    public static IPrice GetPrice(AnimalDataProvider animal) => PriceOf([animal]);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", Animal.Data.Id);
    }
}
