/*
 * Holds a fixed set of reason objects, each pairing a text key for the player with a name for
 * conditions, and two lookups that choose among them. Placement code passes the objects around and
 * compares them by reference, while MoveEntityInputMode translates Display and lets it rise over
 * the park. One lookup turns an enclosure type into its reason, the other asks the player's stock
 * and then the shop whether a product is locked. The objects are built once, in the order in which
 * they are declared, and some need an earlier one.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Why something can't stand where it is. There is one object for each reason.</summary>
public sealed class NotPlacableReason
{
    /// <summary>
    /// The two prefixes differ by one letter, "placable" and "placeable", and both are part of text
    /// keys. Merging them would change the keys of GroundTerrainNeeded and WaterTerrainNeeded.
    /// </summary>
    private const string Usual = "not_placable_reason_scrollingmessage_", Terrain = "not_placeable_reason_scrollingmessage_";

    /// <summary>
    /// Private, so that no second object for a reason can arise elsewhere and comparing with ==
    /// stays reliable.
    /// </summary>
    private NotPlacableReason(string display, string reason) => (Display, Reason) = (display, reason);

    /// <summary>
    /// The second argument is plain text and not tied to the property's name. Renaming a property
    /// leaves it as it is, while changing the text changes what conditions have to match.
    /// </summary>
    public static NotPlacableReason EnclosureHasNeed { get; } = new(Usual + "enclosure_has_need", "EnclosureHasNeed");
    public static NotPlacableReason NotAnAnimal { get; } = new(Usual + "not_an_animal", "NotAnAnimal");
    public static NotPlacableReason NotEnoughPlace { get; } = new(Usual + "not_enough_room", "NotEnoughPlace");
    public static NotPlacableReason WrongSpecies { get; } = new(Usual + "wrong_species", "WrongSpecies");
    /// <summary>
    /// Has to stay above the reasons that borrow its Reason. Static initializers run from top to
    /// bottom, so further down it would still be null when LandEnds reads it, and the whole type
    /// would fail to load.
    /// </summary>
    public static NotPlacableReason PlaceOccupied { get; } = new(Usual + "place_occupied", "PlaceOccupied");
    public static NotPlacableReason TooManyRoomMates { get; } = new(Usual + "too_many_animals", "TooManyRoomMates");
    public static NotPlacableReason NoEnclosure { get; } = new(Usual + "no_enclosure", "NoEnclosure");

    // To conditions, these are all one reason. The player hears what exactly is wrong.
    public static NotPlacableReason LandEnds { get; } = new(Usual + "land_ends", PlaceOccupied.Reason);
    public static NotPlacableReason PathInTheWay { get; } = new(Usual + "path_in_the_way", PlaceOccupied.Reason);
    public static NotPlacableReason ThingInTheWay { get; } = new(Usual + "thing_in_the_way", PlaceOccupied.Reason);
    public static NotPlacableReason OnWater { get; } = new(Usual + "on_water", PlaceOccupied.Reason);
    public static NotPlacableReason OnLand { get; } = new(Usual + "on_land", PlaceOccupied.Reason);
    public static NotPlacableReason OffPath { get; } = new(Usual + "off_path", PlaceOccupied.Reason);

    public static NotPlacableReason AlreadyPlaced { get; } = new(Usual + "already_placed", "AlreadyPlaced");
    public static NotPlacableReason NeededForBreeding { get; } = new(Usual + "animal_breeding", "NeededForBreeding");
    public static NotPlacableReason OnBreedingCooldown { get; } = new(Usual + "animal_breeding_cooldown", "OnBreedingCooldown");
    public static NotPlacableReason NotConnectedToEntrance { get; } = new(Usual + "not_connected_to_entrance", "NotConnectedToEntrance");
    public static NotPlacableReason LevelNotSufficient { get; } = new(Usual + "level_not_sufficient", "LevelNotSufficient");
    /// <summary>
    /// The guild reasons have whole keys of their own without a prefix, and their names for
    /// conditions are shorter than those of the properties.
    /// </summary>
    public static NotPlacableReason GuildLevelNotSufficient { get; } = new("nprs_invalid_guild_level", "GuildLevel");
    public static NotPlacableReason GuildMemberLevelNotSufficient { get; } = new("nprs_invalid_guild_member_level", "GuildMemberLevel");
    public static NotPlacableReason CountLimitReached { get; } = new(Usual + "count_limit_reached", "CountLimitReached");
    public static NotPlacableReason BalanceNotSufficient { get; } = new(Usual + "balance_not_sufficient", "BalanceNotSufficient");
    public static NotPlacableReason GroundTerrainNeeded { get; } = new(Terrain + "ground_needed", "GroundNeeded");
    public static NotPlacableReason WaterTerrainNeeded { get; } = new(Terrain + "water_needed", "WaterNeeded");
    public static NotPlacableReason WrongPlayground { get; } = new(Usual + "wrong_playground", "WrongPlayground");
    public static NotPlacableReason NoSuitableAnimal { get; } = new(Usual + "no_suitable_animal", "NoSuitableAnimal");
    /// <summary>
    /// Unlike the variants of PlaceOccupied, each of these has a Reason of its own, so a condition
    /// that compares with "NoEnclosure" doesn't match "NoEnclosureGrass". A new enclosure type
    /// needs a property here and an arm in GetNoEnclosureReason; without the arm it gets the
    /// general NoEnclosure.
    /// </summary>
    public static NotPlacableReason NoEnclosureGrass { get; } = new(Usual + "no_enclosure_grass", "NoEnclosureGrass");
    public static NotPlacableReason NoEnclosureSteppe { get; } = new(Usual + "no_enclosure_steppe", "NoEnclosureSteppe");
    public static NotPlacableReason NoEnclosureForest { get; } = new(Usual + "no_enclosure_forest", "NoEnclosureForest");
    public static NotPlacableReason NoEnclosureMountain { get; } = new(Usual + "no_enclosure_mountain", "NoEnclosureMountain");
    public static NotPlacableReason NoEnclosureSavanna { get; } = new(Usual + "no_enclosure_savanna", "NoEnclosureSavanna");
    public static NotPlacableReason NoEnclosureJungle { get; } = new(Usual + "no_enclosure_jungle", "NoEnclosureJungle");
    public static NotPlacableReason NoEnclosureRehab { get; } = new(Usual + "no_enclosure_rehab", "NoEnclosureRehab");

    /// <summary>The key of what the player is told.</summary>
    public string Display { get; }

    /// <summary>The name by which conditions know it.</summary>
    public string Reason { get; }

    /// <summary>For something that needs an enclosure of this type, and is in none.</summary>
    public static NotPlacableReason GetNoEnclosureReason(EnclosureType enclosureType) => enclosureType switch
    {
        EnclosureType.Grass => NoEnclosureGrass,
        EnclosureType.Steppe => NoEnclosureSteppe,
        EnclosureType.Forest => NoEnclosureForest,
        EnclosureType.Mountain => NoEnclosureMountain,
        EnclosureType.Savanna => NoEnclosureSavanna,
        EnclosureType.Jungle => NoEnclosureJungle,
        EnclosureType.Rehab => NoEnclosureRehab,
        _ => NoEnclosure,
    };

    /// <summary>Why the shop doesn't give another one. What the player owns is never locked.</summary>
    /// <param name="product">None for what stands in the park already.</param>
    /// <param name="stack">Where it comes from, if that is settled.</param>
    public static NotPlacableReason? GetLockedReason(IProductTemplate? product, IUserProduct? stack)
    {
        if (product is null) return null;

        // A given stack alone decides, even at zero: with a count of 0 the shop is asked, whatever
        // else the warehouse holds. Only without a stack are the pieces in the warehouse counted.
        var stock = stack?.Count ?? ServiceLocator.GetService<IProductManager>().GetWarehouse().CountForZoo(product.Id);
        if (stock > 0) return null;

        var item = product.GetExtensionData<IShopItem>();
        // Being sold out goes before any lock, so a product that is sold out and also above the
        // player's level gives CountLimitReached. A product without shop data, and a lock state
        // not named here, both end in null, so null means only that there is no reason to show.
        return item is ProductShopInfo { IsSoldOut: true } ? CountLimitReached : item?.GetLockedState() switch
        {
            ShopItemLockedReason.MinLevel => LevelNotSufficient,
            ShopItemLockedReason.GuildLevelRequired => GuildLevelNotSufficient,
            ShopItemLockedReason.GuildMemberLevelRequired => GuildMemberLevelNotSufficient,
            _ => null,
        };
    }

    /// <summary>
    /// Prints Display, because Reason wouldn't tell LandEnds from OnWater: both have
    /// "PlaceOccupied".
    /// </summary>
    public override string ToString() => $"{nameof(NotPlacableReason)}: {Display}";
}
