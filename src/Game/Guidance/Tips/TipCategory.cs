/*
 * Sorts tips by subject; the numbers also set the order of the tabs, because TipWindow sorts
 * categories by value.
 */
namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>What a tip is about.</summary>
public enum TipCategory
{
    Animals = 0,
    Visitors = 1,
    Decoration = 2,
    Booster = 3,
    Employee = 4,
    Enclosure = 5,
    Friends = 6,
    General = 7,
    None = 8,
    Guild = 9,
    Money = 10,
    Shops = 11,
    PremiumAccount = 12,
    Shellgame = 13,
    Seasonpass = 14,
    Rehab = 15,
}
