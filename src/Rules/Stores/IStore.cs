using Halvorn.Fennic.Rules.Simulation;

namespace Halvorn.Fennic.Rules.Stores;

/// <summary>A store, as far as it matters to what is sold while the player is away.</summary>
public interface IStore : IStop
{
    float Money { get; set; }
    int MoneyCap { get; }

    /// <summary>What one purchase brings.</summary>
    float MoneyIncrease { get; }

    bool UnderConstruction { get; }
    bool Upgrading { get; }

    /// <summary>A path leads to it from the entrance.</summary>
    bool Connected { get; }

    bool Sells(StoreType type);
}
