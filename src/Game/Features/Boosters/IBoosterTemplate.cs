using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A kind of card pack.</summary>
public interface IBoosterTemplate
{
    /// <summary>Of which one is paid. A pack without any can't be bought.</summary>
    IReadOnlyList<IBasePrice> Prices { get; }

    /// <summary>What lies in it more often at present.</summary>
    IReadOnlyList<IBoostedItem> Boosted { get; }

    string NameTranslation { get; }
    string DescriptionTranslation { get; }

    /// <summary>What it can hold.</summary>
    string ContentDescriptionTranslation { get; }

    string Icon { get; }
    string IconSmall { get; }
    MongoId Id { get; }
    IReadOnlyList<IBoosterRarity> Rarities { get; }

    /// <summary>The icon of the product that stands for an unopened pack.</summary>
    string ProductIcon { get; }

    /// <summary>The parks in which it is offered.</summary>
    IReadOnlyList<ParkType> ParkTypes { get; }

    int Order { get; }

    /// <summary>What a player of this level pays: the product if he has it, or else money.</summary>
    /// <param name="noProductPrice">Money in any case.</param>
    IBasePrice? GetPrice(int userLevel, bool noProductPrice);
}
