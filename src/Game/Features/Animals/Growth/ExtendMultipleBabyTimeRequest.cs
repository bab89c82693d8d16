/*
 * Copies the animals into a list when created, so that price, check, extension and the ids sent
 * deal with the same babies, even if the sequence changes later.
 */
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Animals.Growth;

/// <summary>Keeps several babies small.</summary>
public class ExtendMultipleBabyTimeRequest(IEnumerable<AnimalDataProvider> animals) : BaseExtendBabyTimeRequest([.. animals])
{
    public override string CommandName => "extendBabyTimeMany";

    public static IPrice GetPrice(IEnumerable<AnimalDataProvider> animals) => PriceOf(animals);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_ids", Animals.Select(static baby => baby.Data.Id).ToList());
    }
}
