/*
 * Tells a Discount which price it lowers.
 */
namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>What an event can make cheaper.</summary>
public enum DiscountKind
{
    BreedingFodder,
    /// <summary>
    /// Discount.Holds ends this one once the event is inactive.
    /// </summary>
    Employees,
    EnclosureExtension,
    EnclosureObjectUpgrade,
    ExtendBabyTime,
    HelpAllFriends,
    InstantGrowUp,
    ParkExtension,
    ParkUnlock,
    ShopCategory,
    ShopUpgrade,
}
