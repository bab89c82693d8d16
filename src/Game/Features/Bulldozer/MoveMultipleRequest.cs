using Halvorn.Core.Entities;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Bulldozer;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>
/// The bulldozer has moved decorations. Their places travel with the payment: one by one, each would stand on the next for a moment, and
/// they would stay there even if the fuel were refused.
/// </summary>
public class MoveMultipleRequest(IReadOnlyCollection<GameEntity> entities)
    : BasePaymentRequest(new VOPrice(Bulldozing.FuelFor(entities.Count), Currency.Fuel))
{
    private readonly List<ParkObjectDataProvider> things =
        [.. entities.Select(static entity => entity.GetModule<ParkObjectDataProvider>()!)];

    public override string CommandName => "moveMultiple";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        foreach (var thing in things) thing.UpdatePosition();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("deco_list", things.ConvertAll(static thing =>
            new { instance_id = thing.Id, thing.Data.cell_x, thing.Data.cell_y, rotation = thing.Data.Rotation }));
    }
}
