/*
 * Lowers the price of opening a park, of one kind or, when ParkType is null, of any. The kind sets
 * the modifier's Subject, the icon, the name in the text and what the world map is opened with.
 * NameOf also serves ParkExtensionDiscount: Aqua gives the key "park_type_aqua_name", null gives
 * "park_type_all_name".
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On a new park, of one kind or of any.</summary>
public sealed class ParkUnlockDiscount : VOEventDiscount
{
    [JsonProperty] public ParkType? ParkType { get; set; }

    protected override DiscountKind Kind => DiscountKind.ParkUnlock;
    protected override string? Subject => ParkType?.ToString().ToLowerInvariant();

    /// <summary>
    /// In this class the bare name ParkType means the nullable property, so the enum's members need
    /// the longer name. Null ends in the default case.
    /// </summary>
    protected override string IconName => ParkType switch
    {
        Rules.Parks.ParkType.Main => Icons.PARK_MAIN,
        Rules.Parks.ParkType.Zaz => Icons.PARK_SECOND,
        Rules.Parks.ParkType.Terra => Icons.PARK_TERRA,
        Rules.Parks.ParkType.Savanna => Icons.PARK_SAVANNA,
        Rules.Parks.ParkType.Aqua => Icons.PARK_AQUA,
        Rules.Parks.ParkType.Ocean => Icons.PARK_OCEAN,
        Rules.Parks.ParkType.Nocta => Icons.PARK_NOCTA,
        Rules.Parks.ParkType.Ice => Icons.PARK_ICE,
        Rules.Parks.ParkType.Rehab => Icons.PARK_REHAB,
        _ => "icon_category_sale",
    };

    /// <param name="type">None stands for all parks.</param>
    public static string NameOf(ParkType? type) => Loca.Get($"park_type_{type?.ToString().ToLowerInvariant() ?? "all"}_name");

    public override string GetDescription() => Say("park_unlock_discount_description", "parkType", NameOf(ParkType));

    /// <summary>The map is at the station.</summary>
    public override void HandleClickAction()
    {
        // Without a transport building in the player's own park the click does nothing.
        if (OwnThings(GameEntityTypeZaz.BUILDINGS).Any(static thing => thing.GetModule<BuildingDataProvider>()?.BuildingType == BuildingType.TRANSPORT))
            Bus.Publish(new Navigate(this, typeof(WorldMapWindow), windowAction: new WorldMapWindowAction(ParkType)) { ShowAdvisor = false });
    }
}
