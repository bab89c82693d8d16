/*
 * Holds the map's palette as fixed values, with nothing computed or changed once the class is
 * initialised. Things told apart by kind or state have fields of their own, and the caller picks
 * the field. Special buildings and enclosures are told apart by type, and their colours are looked
 * up in dictionaries. The three for buildings share the same nine keys, the two for enclosures the
 * same thirteen, so a new type has to be entered in each dictionary of its group.
 */
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>All colours of the park's map, and of the markers on it.</summary>
public static class OverviewMapBorderColors
{
    // What the player has chosen
    public static readonly SKColor SelectedEntityColor = new(0xFFFFFFFF);

    // Land
    public static readonly SKColor ParkBaseColor = new(0xFF8CB052);
    /// <summary>
    /// SKColor reads its number as alpha, red, green and blue: 0xFF95A16C is opaque, with red 149,
    /// green 161 and blue 108. Leave out the leading FF and the colour becomes invisible.
    /// </summary>
    public static readonly SKColor ParkExtensionColor = new(0xFF95A16C);
    public static readonly SKColor ParkExtensionBorderColor = new(0xFF6C6040);
    public static readonly SKColor ParkExtensionIconColor = new(0xFFD8C419);
    public static readonly SKColor LockedExtensionColor = new(0xFF88956F);
    public static readonly SKColor LockedExtensionBorderColor = new(0xFF646F4D);
    /// <summary>
    /// Lies between the fill and the border of locked land (red 136, 110 and 100), so the icon
    /// stays subdued, while the yellow one on buyable land stands out.
    /// </summary>
    public static readonly SKColor LockedExtensionIconBorder = new(0xFF6E7B55);
    /// <summary>
    /// Alpha is 0, so what lies behind the map shows through here. An opaque value would hide it.
    /// </summary>
    public static readonly SKColor EmtpyNodeColor = new(0x00000000);

    // Enclosures: in order, and in need of something
    public static readonly SKColor EnclosureInnerBorder = new(0xFF11F000);
    public static readonly SKColor EnclosureOuterBorder = new(0xFF11690B);
    /// <summary>
    /// The same two reds mark a shop that is not connected. The values are written out in both
    /// places, so a change here does not reach the shops.
    /// </summary>
    public static readonly SKColor EnclosureInnerBorderNeed = new(0xFFFF3232);
    public static readonly SKColor EnclosureOuterBorderNeed = new(0xFF8E1010);

    // Paths and decorations
    public static readonly SKColor GroundConnected = new(0xFFF0DB83);
    /// <summary>
    /// A strong orange against the pale sand of connected ground, so that a gap in the paths
    /// catches the eye.
    /// </summary>
    public static readonly SKColor GroundDisconnected = new(0xFFE45000);
    public static readonly SKColor DecorationsColor = new(0xFF5E7E40);
    /// <summary>
    /// Magenta keeps bins apart from the greens of land and decorations.
    /// </summary>
    public static readonly SKColor WasteBinColor = new(0xFFE72BD3);

    // Markers of buildings, by what they wait for
    public static readonly SKColor TicketOfficeInnerBorderFilled = new(0xFFFFDE28);
    /// <summary>
    /// This gold pair returns for collectable chests and filled shops, so one look means the same
    /// on all three: something can be fetched. Change the three pairs together.
    /// </summary>
    public static readonly SKColor TicketOfficeOuterBorderFilled = new(0xFFA37A16);
    public static readonly SKColor TicketOfficeInnerBorder = new(0xFF214A4A);
    public static readonly SKColor TicketOfficeOuterBorder = new(0xFFC0F7DC);
    public static readonly SKColor TreasureChestCollectableInnerBorder = new(0xFFFFDE28);
    public static readonly SKColor TreasureChestCollectableOuterBorder = new(0xFFA37A16);
    /// <summary>
    /// The brown pair of a chest with nothing to collect is also that of a shop in its plain state.
    /// </summary>
    public static readonly SKColor TreasureChestNotCollectableInnerBorder = new(0xFF906728);
    public static readonly SKColor TreasureChestNotCollactableOuterBorder = new(0xFF63380E);
    public static readonly SKColor InformationBorder = new(0xFF90EEFF);
    public static readonly SKColor ShopInnerBorderFilled = new(0xFFFFDE28);
    public static readonly SKColor ShopOuterBorderFilled = new(0xFFA37A16);
    public static readonly SKColor ShopInnerBorderNotConnected = new(0xFFFF3232);
    public static readonly SKColor ShopOuterBorderNotConnected = new(0xFF8E1010);
    public static readonly SKColor ShopInnerBorder = new(0xFF906728);
    public static readonly SKColor ShopOuterBorder = new(0xFF63380E);
    /// <summary>
    /// Blue while the video can be watched, grey otherwise: the two grey values below have equal
    /// red, green and blue.
    /// </summary>
    public static readonly SKColor VideoPinWatchableInnerBorder = new(0xFF5BE0FF);
    public static readonly SKColor VideoPinWatchableOuterBorder = new(0xFF2160EB);
    public static readonly SKColor VideoPinInnerBorder = new(0xFF9B9B9B);
    public static readonly SKColor VideoPinOuterBorder = new(0xFF5F5F5F);

    /// <summary>
    /// NPC has the same fill as TRANSPORT, TERRA, AQUA, OCEAN and NOCTA; only its violet borders
    /// set it apart. INFORMATION has no entry, and the indexer throws a KeyNotFoundException for a
    /// missing type.
    /// </summary>
    public static readonly IReadOnlyDictionary<BuildingType, SKColor> SpecialBuildingColors = new Dictionary<BuildingType, SKColor>
    {
        [BuildingType.BREEDING] = new(0xFFFF7EF7),
        [BuildingType.GUILD] = new(0xFF5F9FFF),
        [BuildingType.TRANSPORT] = new(0xFFBE4036),
        [BuildingType.EMPLOYEE] = new(0xFFA35100),
        [BuildingType.TERRA] = new(0xFFBE4036),
        [BuildingType.AQUA] = new(0xFFBE4036),
        [BuildingType.OCEAN] = new(0xFFBE4036),
        [BuildingType.NPC] = new(0xFFBE4036),
        [BuildingType.NOCTA] = new(0xFFBE4036),
    };

    /// <summary>
    /// Each value is lighter than the outer border of the same type, which gives the marker a
    /// bright ring within a dark one.
    /// </summary>
    public static readonly IReadOnlyDictionary<BuildingType, SKColor> SpecialBuildingInnerBorderColors = new Dictionary<BuildingType, SKColor>
    {
        [BuildingType.BREEDING] = new(0xFFFFBFEE),
        [BuildingType.GUILD] = new(0xFFA3DDFF),
        [BuildingType.TRANSPORT] = new(0xFFE89D55),
        [BuildingType.EMPLOYEE] = new(0xFFEBA41B),
        [BuildingType.TERRA] = new(0xFFE89D55),
        [BuildingType.AQUA] = new(0xFFE89D55),
        [BuildingType.OCEAN] = new(0xFFE89D55),
        [BuildingType.NPC] = new(0xFFBD68FF),
        [BuildingType.NOCTA] = new(0xFFE89D55),
    };

    /// <summary>
    /// The five types that share a fill and an inner border share this one too, so their colours
    /// alone do not tell them apart.
    /// </summary>
    public static readonly IReadOnlyDictionary<BuildingType, SKColor> SpecialBuildingOuterBorderColors = new Dictionary<BuildingType, SKColor>
    {
        [BuildingType.BREEDING] = new(0xFF854072),
        [BuildingType.GUILD] = new(0xFF2A3B85),
        [BuildingType.TRANSPORT] = new(0xFF9C2127),
        [BuildingType.EMPLOYEE] = new(0xFF6F3900),
        [BuildingType.TERRA] = new(0xFF9C2127),
        [BuildingType.AQUA] = new(0xFF9C2127),
        [BuildingType.OCEAN] = new(0xFF9C2127),
        [BuildingType.NPC] = new(0xFF520DAB),
        [BuildingType.NOCTA] = new(0xFF9C2127),
    };

    /// <summary>
    /// Terra_Steppe and Terra_Forest repeat the values of Steppe and Forest, here and among the
    /// icons; change them in pairs.
    /// </summary>
    public static readonly IReadOnlyDictionary<EnclosureType, SKColor> EnclosureColors = new Dictionary<EnclosureType, SKColor>
    {
        [EnclosureType.Grass] = new(0xFF9BC215),
        [EnclosureType.Steppe] = new(0xFFC6901F),
        [EnclosureType.Terra_Steppe] = new(0xFFC6901F),
        [EnclosureType.Mountain] = new(0xFF9D9C84),
        [EnclosureType.Savanna] = new(0xFFF3C877),
        [EnclosureType.Forest] = new(0xFF3F8718),
        [EnclosureType.Terra_Forest] = new(0xFF3F8718),
        [EnclosureType.Jungle] = new(0xFF1FC23E),
        [EnclosureType.Ice] = new(0xFF92CCFF),
        [EnclosureType.Water] = new(0xFF2651CE),
        [EnclosureType.Aqua_Fresh] = new(0xFF1BB39C),
        [EnclosureType.Aqua_Salt] = new(0xFF2D0F91),
        [EnclosureType.Nocta] = new(0xFFC26AF5),
    };

    /// <summary>
    /// Lighter than the enclosure colour of the same type, so that the icon can be read on it.
    /// Nocta has the icon colour of Steppe, but on violet instead of ochre.
    /// </summary>
    public static readonly IReadOnlyDictionary<EnclosureType, SKColor> EnclosureIconColors = new Dictionary<EnclosureType, SKColor>
    {
        [EnclosureType.Grass] = new(0xFFBFEC79),
        [EnclosureType.Steppe] = new(0xFFDFD3A4),
        [EnclosureType.Terra_Steppe] = new(0xFFDFD3A4),
        [EnclosureType.Mountain] = new(0xFFDCDBB9),
        [EnclosureType.Savanna] = new(0xFFFFF6CE),
        [EnclosureType.Forest] = new(0xFF58CF66),
        [EnclosureType.Terra_Forest] = new(0xFF58CF66),
        [EnclosureType.Jungle] = new(0xFF85F798),
        [EnclosureType.Ice] = new(0xFFD6F4FF),
        [EnclosureType.Water] = new(0xFF62BBFF),
        [EnclosureType.Aqua_Fresh] = new(0xFFCBF7F1),
        [EnclosureType.Aqua_Salt] = new(0xFFE0D6FF),
        [EnclosureType.Nocta] = new(0xFFDFD3A4),
    };
}
