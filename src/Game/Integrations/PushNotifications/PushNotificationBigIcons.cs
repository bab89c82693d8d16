/*
 * Holds the names of the large icons as constants. A constant's name can differ from its icon's,
 * as FullCash does from "ic_money", so look at the value.
 */
namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>The large icons of notes.</summary>
public static class PushNotificationBigIcons
{
    public const string Coins = "ic_coins", FullCash = "ic_money", Present = "ic_present", Premium = "ic_premium", Breeding = "ic_breeding",
        Discount = "ic_discount", BoosterEvent = "ic_booster_event", BoostedItem = "ic_boosted_item", Clock = "ic_clock",
        CharDoctor = "ic_veterinarian", CharAdvisorSurprised = "ic_advisorsurprised", CharMaster = "ic_master", AnimalUnknown = "ic_animal",
        CharClub = "ic_club", Finished = "ic_finished";
}
