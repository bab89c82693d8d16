using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>The packs are shown.</summary>
/// <param name="booster">The one that is to be opened next, if any.</param>
public sealed class BoosterWindowAction(VOBooster? booster = null) : BaseWindowAction
{
    public VOBooster? Booster => booster;
}
