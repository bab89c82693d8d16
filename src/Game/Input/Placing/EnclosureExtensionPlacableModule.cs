using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>For the piece by which an enclosure is to grow. It has to be paid for, and needs the same terrain.</summary>
public class EnclosureExtensionPlacableModule(GameEntity entity, Func<IBasePrice> extensionPrice, GameEntity enclosure)
    : GenericEntityPlacableModule(entity)
{
    protected override PlacementRule Rule => PlacementRule.Extension;

    protected override VOParkObjectTemplate Template => enclosure.GetModule<ParkObjectDataProvider>()!.Template;

    /// <summary>The enclosure is shown on these cells already, and isn't in its own way.</summary>
    protected override ISite Site { get; } = new ParkSite(enclosure);

    protected override bool MayPlaceEntity()
    {
        if (ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(extensionPrice()) == PaymentFailure.None) return true;

        Reasons.Add(NotPlacableReason.BalanceNotSufficient);
        return false;
    }
}
