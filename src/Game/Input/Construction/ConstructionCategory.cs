/*
 * Sorts products by what they build; the written-out numbers don't depend on the order of the
 * names.
 */
namespace Halvorn.Fennic.Input.Construction;

/// <summary>What a product builds.</summary>
public enum ConstructionCategory
{
    Building = 0,
    Enclosure = 1,
    Decoration = 2,
    FriendShop = 3,
    Animal = 4,
    EnclosureObject = 5,
    EnclosureDeco = 6,
    Ground = 7,
    Employee = 8,
    NPC = 9,
    All = 10,
}
