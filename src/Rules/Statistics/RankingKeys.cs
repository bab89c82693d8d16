/*
 * Lists the counters by which players are ranked, one fixed list for each tab. The keys are
 * written out in full and have to match, letter by letter, what Counters and Tallies put together
 * from StatisticTypes, because RankedCounts.Of takes a name that it doesn't find as zero. Some
 * keys differ from the counter behind them: for "enclosure_grass_built", Of first looks for
 * "enclosure_type_grass_built", the name that Tallies.EnclosureBuilt raises.
 */
namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>The counters in which players are compared, by the tab that shows them.</summary>
public static class RankingKeys
{
    /// <summary>
    /// RankedCounts.Of works out "decoration_built_unique" from how many counter names begin with
    /// "deco_" and end with "_built", so a template built five times still counts once.
    /// </summary>
    public static IReadOnlyList<string> General { get; } =
    [
        "days_played", "played_in_row", "waste_collected", "dust_collected", "plants_watered", "xp_pins_collected", "park_extended",
        "store_type_upgraded", "ticket_office_type_upgraded", "money_collected_from_store", "building_built", "decoration_built",
        "decoration_built_unique", "all_converted", "all_employees_days_hired", "employees_hired", "employee_garbageman_hired",
        "employee_gardener_hired", "employee_zookeeper_hired", "npc_built", "npc_collected", "all_decoration_popularity_collected",
        "terrain_edited", "cashback_premium_count", "upgrades_started", "video_ads_watched", "bonus_video_ads_watched",
        "default_treasure_chests_opened_total", "booster_opened", "booster_opened_booster_friend", "booster_opened_booster_ingame",
        "booster_opened_booster_premium", "booster_opened_booster_retro", "booster_opened_booster_legendary",
        "booster_opened_booster_terraqua",
    ];

    public static IReadOnlyList<string> Friends { get; } =
    [
        "friend_count", "friends_helped", "photos_shared", "balloons_minigame_finished", "catchanimals_minigame_finished",
        "huntcrows_minigame_finished",
    ];

    /// <summary>
    /// Grows by the number of cards, not of donations: five cards given at once add 5.
    /// </summary>
    public static IReadOnlyList<string> Guild { get; } = ["guild_contest_cards_donated"];

    /// <summary>In the order in which they are shown.</summary>
    public static IReadOnlyList<string> Animals { get; } =
    [
        "animals_bred", "animals_bred_unique", "total_pet", "free_total_fed", "normal_total_fed", "premium_total_fed", "enclosure_built",
        "enclosure_deco_built", "enclosure_extensions_used", "enclosure_object_built", "enclosure_object_feeding_built",
        "enclosure_object_drinking_built", "enclosure_object_toy_built", "enclosure_object_lair_built", "enclosure_grass_built",
        "enclosure_steppe_built", "enclosure_forest_built", "enclosure_mountain_built", "enclosure_savanna_built",
        "enclosure_jungle_built", "enclosure_ice_built", "enclosure_water_built", "enclosure_terra_forest_built",
        "enclosure_terra_steppe_built", "enclosure_aqua_salt_built", "enclosure_aqua_fresh_built", "enclosure_nocta_built",
    ];
}
