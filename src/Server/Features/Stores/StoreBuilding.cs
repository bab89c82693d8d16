/*
 * Presents a building, its till and its template as one store. It keeps no figures of its own, so
 * money set here goes straight into the till.
 */
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Server.Features.Buildings;

namespace Halvorn.Fennic.Server.Features.Stores;

/// <summary>Shows a building that has a till to the rules of shopping.</summary>
internal sealed class StoreBuilding(Building building, StoreTill till, BuildingRow template) : IStore
{
    public string Id => building.Id;
    /// <summary>
    /// The till keeps a double, but the rules reckon in float, so fine fractions can be lost on the
    /// way.
    /// </summary>
    public float Money { get => (float)till.Money; set => till.Money = value; }
    public int MoneyCap => till.MoneyCap;
    public float MoneyIncrease => template.MoneyIncrease;
    public bool UnderConstruction => building.CompletionTime is not null;
    /// <summary>
    /// One unfinished upgrade is enough.
    /// </summary>
    public bool Upgrading => building.Upgrades.Exists(upgrade => !upgrade.Finished);
    public bool Connected => building.ConnectedToEntrance;

    public bool Sells(StoreType type) => template.Sells.Contains(type);
}
