/*
 * Holds one offer of points: what is paid, the rewards carried out for it, and the bonus shown on
 * its card.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Points of the season for diamonds.</summary>
public sealed class VOSeasonPassCurrencyPackages
{
    public string ID { get; set; } = "";
    public List<IAction> Rewards { get; set; } = [];
    public VOPrice Price { get; set; } = new();
    public int BonusPercent { get; set; }
}
