/*
 * Holds the spelling of the counters' names, so that Counters and Tallies, which write them, and
 * RankedCounts, which searches them by beginning and ending, agree. A value that starts with an
 * underscore goes behind an id or a kind, one that ends with an underscore goes before it, and the
 * others are names by themselves or get their underscore where they are joined. A changed value no
 * longer matches counts kept under the former name, nor the keys that RankingKeys spells out.
 */
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>The names of counters, and the parts from which <see cref="Tallies"/> puts further names together.</summary>
public static class StatisticTypes
{
    public const string UNKNOWN = "unknown";
    public const string TYPE_BUILT = "_built";
    public const string TYPE_ENCLOSURE_EXTENSIONS_USED = "enclosure_extensions_used";
    public const string TYPE_ENCLOSURE_TYPE_EXTENDED = "_extended";
    /// <summary>
    /// Stands alone for extensions that were bought, and with a park's id behind it for those
    /// bought or granted there.
    /// </summary>
    public const string TYPE_PARK_EXTENDED = "park_extended";
    public const string TYPE_FRIENDS_HELPED = "friends_helped";
    public const string TYPE_BOOSTER_OPENED = "booster_opened";
    public const string TYPE_TREASURE_CHESTS_OPENED = "treasure_chests_opened";
    public const string TYPE_TREASURE_CHESTS_OPENED_TOTAL = "treasure_chests_opened_total";
    public const string TYPE_ANIMALS_BRED = "_bred";
    /// <summary>
    /// Ends like the counters of single species, so Counters.SpeciesBred has to leave it out by
    /// name.
    /// </summary>
    public const string TYPE_TOTAL_ANIMALS_BRED = "animals_bred";
    public const string TYPE_ANIMAL_BREEDING_BONUS = "_breeding_bonus";
    /// <summary>
    /// Goes up by one for each successful breeding, however many babies it brings, and back to 0
    /// after a failed one.
    /// </summary>
    public const string TYPE_ANIMAL_SHINY_CHAIN = "_shiny_chain";
    public const string TYPE_FINISHED = "_finished";
    public const string TYPE_MINIGAME_FINISHED = "_minigame_finished";
    public const string TYPE_WASTE_COLLECTED = "waste_collected";
    public const string TYPE_PLANTS_WATERED = "plants_watered";
    public const string TYPE_DAYS_PLAYED = "days_played";
    public const string TYPE_PLAYED_IN_ROW = "played_in_row";
    /// <summary>
    /// Counts people times days: a team of 3 hired for 7 days adds 21.
    /// </summary>
    public const string TYPE_ALL_EMPLOYEES_DAYS_HIRED = "all_employees_days_hired";
    public const string TYPE_ALL_EMPLOYEES_HIRED = "employees_hired";
    public const string TYPE_EMPLOYEES_HIRED = "_hired";
    public const string TYPE_ANIMALS_FREED = "_freed";
    public const string TYPE_ANIMALS_FREED_ADULT = "_freed_adult";
    public const string TYPE_ANIMALS_FREED_BABY = "_freed_baby";
    public const string TYPE_PRODUCTS_SOLD = "_sold";
    public const string TYPE_PHOTOS_SHARED = "photos_shared";
    public const string TYPE_VIDEOS_WATCHED = "video_ads_watched";
    public const string TYPE_BONUS_VIDEOS_WATCHED = "bonus_video_ads_watched";
    public const string TYPE_MONEY_COLLECTED_FROM_STORE = "money_collected_from_store";
    public const string TYPE_ANIMAL_NEED_FULFILLED = "animal_need_fulfilled";
    /// <summary>
    /// Needs a need behind it, with or without a species between: "specific_animal_need_food". For
    /// a species alone, Counters.NeedFulfilled gives three names to add up.
    /// </summary>
    public const string TYPE_SPECIFIC_ANIMAL_NEED_FULFILLED = "specific_animal_need";
    public const string TYPE_XP_PINS_COLLECTED = "xp_pins_collected";
    public const string TYPE_TERRAIN_EDITED = "terrain_edited";
    public const string TYPE_TERRAIN_TYPE_EDITED = "_edited";
    public const string TYPE_PIGGYBANK_OPENED = "piggybank_opened";
    public const string TYPE_DUST_COLLECTED = "dust_collected";
    public const string TYPE_NPCS_COLLECTED = "npc_collected";
    public const string TYPE_SEASONPASS_QUESTION_ANSWERED_CORRECTLY = "type_season_pass_question_answered";
    public const string TYPE_BREEDINGS_STARTED = "breedings_started";
    public const string TYPE_ANIMAL_BOUGHT = "animal_bought_";
    public const string TYPE_ANIMAL_FULL_HEALTH = "animal_fully_healed";
    public const string TYPE_ANIMAL_FREED_REHAB = "rehab_animal_freed";
    public const string TYPE_ANIMAL_TRANSPORTED_REHAB = "rehab_animal_transport";
    public const string TYPE_ALL_DECORATION_POPULARITY_COLLECTED = "all_decoration_popularity_collected";
    public const string TYPE_DECORATION_SUBTYPE_POPULARITY_COLLECTED = "_popularity_collected";
    public const string TYPE_TOTAL_PET = "total_pet";
    public const string TYPE_PET = "_pet";
    public const string TYPE_TOTAL_FED = "_total_fed";
    /// <summary>
    /// RankedCounts.SpeciesFed cuts off this ending and the food before it, back to the last
    /// underscore: "animal_lion_free_fed" becomes "animal_lion_fed". A food with an underscore in
    /// its name would break that.
    /// </summary>
    public const string TYPE_FED = "_fed";
    public const string TYPE_TOTAL_HEALED = "_total_healed";
    public const string TYPE_HEALED = "_healed";
    public const string TYPE_TOTAL_DRUGGED = "_total_drugged";
    public const string TYPE_DRUGGED = "_drugged";
    /// <summary>
    /// Adds up diamonds spent, and Tallies.CashbackStarted sets it back to 0.
    /// </summary>
    public const string TYPE_CASHBACK_PREMIUM_COUNT = "cashback_premium_count";
    public const string TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_OLD = "has_received_first_payment_item";
    public const string TYPE_HAS_RECEIVED_FIRST_PAYMENT_ITEM_DYNAMIC = "has_received_fpi_";
    public const string TYPE_SPECIAL_OFFER_BOUGHT = "special_offer_bought_";
    /// <summary>
    /// Tallies.WindowOpened sets the counter to 1 instead of adding, so it tells whether a window
    /// was opened, not how often.
    /// </summary>
    public const string TYPE_WINDOW_OPENED_BASE_KEY = "window_opened_";
    public const string TYPE_COLLECT = "_collected";
    public const string TYPE_CONVERTED = "_converted";
    public const string TYPE_ALL_CONVERTED = "all_converted";
    public const string TYPE_UPGRADABLE_TYPE = "_type_upgraded";
    public const string TYPE_UPGRADE = "_upgraded";
    public const string TYPE_UPGRADES_STARTED = "upgrades_started";
    public const string TYPE_PROVIDER_TASKS_FINISHED = "_tasks_finished";
    public const string TYPE_GUILD_CONTEST_CARDS_DONATED = "guild_contest_cards_donated";

    /// <summary>
    /// Expects a product: Counters.Converted turns to the total before it gets here if none is
    /// given.
    /// </summary>
    public static string getProductConvertedField(string productId) => productId + TYPE_CONVERTED;

    /// <summary>
    /// The park goes first and in lower case, whatever the culture, while the product's id keeps
    /// its case.
    /// </summary>
    public static string getProductCollectedField(string productId, ParkType park) =>
        $"{park.ToString().ToLowerInvariant()}_{productId}{TYPE_COLLECT}";
}
