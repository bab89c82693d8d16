/*
 * Gives code a constant for each icon name, so that callers needn't spell the strings, and picks a
 * name for a currency or a tip category. The strings are lookup keys and nothing here loads a
 * picture: IconUtils first swaps a key for another if the "icons" table has a row for it, ignoring
 * case, then looks in IconBook and last asks the AtlasLoader. No compiler checks a key, so a
 * misspelt one shows up only as a missing picture at run time. Several constants hold the same
 * string, and two hold an empty one.
 */
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Ui.Sprites;

/// <summary>The names by which popups and windows ask <see cref="IconUtils"/> for an icon. An empty one shows nothing.</summary>
public static class Icons
{
    // Signs
    public const string CALENDAR = "calendar";
    public const string CLOCK = "icon_alarm_clock";
    public const string BIN = "icon_bin";
    /// <summary>
    /// The string "success" belongs to this constant, while SUCCESS holds "icon_bestaetigen". Go by
    /// the constant when choosing, and by the string when searching for the picture.
    /// </summary>
    public const string DEFAULT = "success";
    /// <summary>
    /// DISCONNECT, INSUFFICIENT_BALANCE and ATTENTION hold this same string. A row for
    /// "icon_attention" in the "icons" table therefore changes all four; to change one alone, give
    /// its constant another string.
    /// </summary>
    public const string ERROR = "icon_attention";
    public const string DISCONNECT = "icon_attention";
    public const string INSUFFICIENT_BALANCE = "icon_attention";
    /// <summary>
    /// ICON_FINISH repeats this string as a literal of its own, so an edit here doesn't carry over
    /// to it.
    /// </summary>
    public const string SUCCESS = "icon_bestaetigen";
    public const string ICON_INFO = "icon_info";
    public const string ICON_FINISH = "icon_bestaetigen";
    public const string ATTENTION = "icon_attention";
    public const string ACCELERATE = "icon_fast_forward";
    public const string FAQ = "icon_faq";
    public const string LOCK = "icon_lock_grey";
    public const string REVERT_CHANGES = "icon_revert";
    public const string SAVE_CHANGES = "icon_save";

    // What the player gains and spends
    public const string FUEL = "icon_currency_fuel";
    public const string PIGGYBANK = "icon_piggybank";
    /// <summary>
    /// GetIconForCurrency returns this for Currency.Premium alone. The grey one below is never
    /// chosen there; a caller has to name it.
    /// </summary>
    public const string CURRENCY_PREMIUM = "icon_currency_premium";
    public const string CURRENCY_PREMIUM_GREY = "icon_currency_premium_grey";
    /// <summary>
    /// GetIconForCurrency falls back to this for whatever isn't Currency.Premium, so a currency
    /// such as dust gets it too, although DUST exists. Whoever wants the particular picture must
    /// use that constant or the currency's own IconName.
    /// </summary>
    public const string CURRENCY_DEFAULT = "icon_currency_default";
    public const string XP = "icon_level";
    public const string PREMIUM_ACCOUNT_XP = "icon_pma_premium_account_xp";
    /// <summary>
    /// Tips about visitors use the same string, through ICON_TIP_CATEGORY_VISITORS.
    /// </summary>
    public const string POPULARITY = "icon_besucher4";
    public const string FRIEND_POINT = "icon_sun";
    /// <summary>
    /// The prefix "icon_" is only a habit of many names. The lookup neither adds nor removes it, so
    /// a key without it has to stay without it.
    /// </summary>
    public const string ICON_MONEY_CAP = "geld_abholen";
    public const string DUST = "icon_currency_dust";
    public const string STAMP = "icon_currency_stamp";
    public const string CURRENCY_SEASON_PASS = "icon_currency_season_pass";
    public const string XP_SEASON_PASS = "icon_seasonpass_level";

    // Animals, their enclosures and the staff
    public const string EMPLOYEES = "icon_employee";
    public const string ASSIGN_EMPLOYEE = "mitarbeiter_einstellen";
    public const string ASSIGN_ZOOKEEPER = "tierpflegerin_zuweisen";
    public const string ANIMAL = "icon_category_animal";
    public const string EXTEND_ENCLOSURE = "icon_enlargen_enclosure";
    public const string DOWNSIZE_ENCLOSURE = "icon_downsize_enclosure";
    public const string FREE_ANIMAL = "icon_free_animal";
    public const string FAREWELL = "icon_close";
    public const string ADD_ANIMAL = "icon_flat_elefant";
    /// <summary>
    /// A different key from SCRAPBOOK_OPEN, which ends in "_open"; the two are looked up
    /// separately.
    /// </summary>
    public const string STATISTIC_ENCLOSURES = "icon_scrapbook";
    public const string ENCLOSURE_DECO = "icon_deco_enclosure";
    public const string FEEDING_BUCKET = "icon_need_food";
    public const string MOOD_INCREASE = "icon_mood_increase";
    public const string MOOD_DECREASE = "icon_mood_decrease";
    public const string ICON_BREEDING = "icon_breeding_orange";
    public const string ICON_BABY = "icon_card_small_schnuller";
    public const string CATEGORY_ENCLOSURE = "icon_category_enclosure";
    public const string ICON_ENCLOSURE_SELECTION = "icon_ground_selection";
    public const string ICON_HELP_PETTING = "help_gesture_petting";
    public const string ICON_HELP_ANIMAL_RUNNING = "help_gesture_running";
    public const string ALL_ANIMAL_NEEDS = "icon_pma_bonus_animal_needs";

    // Work on the park
    public const string BULLDOZER = "icon_bulldozer_tab";
    public const string BULLDOZER_SELECT = "icon_bulldozer_selection";
    /// <summary>
    /// Unlike its two neighbours this key has no "bulldozer" in it, so a search for that word among
    /// the pictures won't find it.
    /// </summary>
    public const string BULLDOZER_DESELECT = "camera_pan";
    public const string CHANGE_TERRAIN = "icon_terrain_quest";
    public const string TERRAIN_INPUT_MODE = "icon_terrain_draw";
    public const string TERRAIN_FEATURE_UNLOCK = "icon_terrain_tab";
    public const string WATER_TERRAIN_PLACEABLE = "icon_deco_water";
    public const string GROUND_TERRAIN_PLACEABLE = "icon_deco_grass";
    public const string UNIVERSAL_TERRAIN_PLACEABLE = "icon_deco_combined";
    public const string UPGRADE = "icon_level_aufstieg";
    public const string ICON_MOVE_ROTATE = "icon_drehen_verschieben";
    public const string ICON_BACK_TO_INVENTORY = "icon_back_to_inventory";
    public const string ICON_SELL_FROM_PARK = "icon_sale_item";
    public const string ICON_WATER = "giessen";
    /// <summary>
    /// The mirrored picture is fetched under a key of its own. Nothing here flips ICON_WATER, so a
    /// new picture for one leaves the other as it was.
    /// </summary>
    public const string ICON_WATER_MIRRORED = "giessen_gespiegelt";
    public const string ICON_REMOVE_WASTE = "kehrschaufel";
    public const string ICON_REMOVE_FROM_PARK = "einsammeln";
    public const string WASTE = "icon_mood_reason_waste";
    public const string CATEGORY_WASTEBIN = "icon_category_wastebin";
    public const string DEBRIS = "icon_obstacle";
    public const string INSTANT_REMOVE_DEBRIS = "icon_obstacle_multiple";

    // Parks
    public const string PARK_MAIN = "icon_park_main";
    /// <summary>
    /// The small size is a separate key too, not the large picture scaled down. Among these parks
    /// only the main and the second one have such a constant.
    /// </summary>
    public const string PARK_MAIN_SMALL = "icon_park_main_small";
    public const string PARK_SECOND = "icon_park_zaz_second";
    public const string PARK_SECOND_SMALL = "icon_park_zaz_second_small";
    public const string PARK_SAVANNA = "icon_park_zaz_savanna";
    public const string PARK_OCEAN = "icon_park_zaz_ocean";
    public const string PARK_ICE = "icon_park_zaz_ice";
    public const string PARK_REHAB = "icon_park_zaz_rehab";
    /// <summary>
    /// From here on the park keys lack the "zaz_" that the ones from PARK_SECOND to PARK_REHAB
    /// have. A key can't be put together from a park's name by one pattern; use the constants.
    /// </summary>
    public const string PARK_TERRA = "icon_park_terra";
    public const string PARK_AQUA = "icon_park_aqua";
    public const string PARK_NOCTA = "icon_park_nocta";
    public const string AQUA_FRONTVIEW = "icon_aquarium_frontview";
    /// <summary>
    /// IconUtils.GetIcon returns null for an empty name before it looks anywhere. ShowIcon then
    /// hides the whole image object and starts no spinner, unless the caller hands it a picture.
    /// </summary>
    public const string UNLOCK_PARK = "";

    // Windows and offers
    public const string TASK_DONE = "quest_finished";
    public const string TASK_NEW = "quest_new";
    /// <summary>
    /// Hyphens are allowed in a key. Only a slash, a backslash, an asterisk or a question mark
    /// makes IconUtils refuse it.
    /// </summary>
    public const string CARD_PART = "puzzle-white-big";
    public const string BOOSTER = "icon_booster_premium_small";
    public const string BOOSTER_KEY = "icon_product_booster_key_small";
    public const string CATEGORY_PROFILE = "icon_category_hair";
    public const string STATISTIC_MY_ZAZ = "icon_statistics";
    public const string SCRAPBOOK_OPEN = "icon_scrapbook_open";
    public const string PMA_DAILY_BONUS = "icon_pma_daily_bonus";
    public const string ICON_SHOP = "icon_shop_orange";
    public const string SYSTEMLOG = "icon_systemlog";
    public const string QUESTS = "icon_quests";
    public const string PHOTO = "icon_take_screenshot";
    public const string VIDEO_ADS = "icon_watch_video_premium";
    public const string COMPLETE_PRODUCT = "icon_complete_parts";
    public const string PERSONALIZED_OFFER = "icon_sale_pin";

    // Friends, guests and guides
    public const string FRIENDS = "icon_friends";
    public const string ADVISOR_SMALL = "char_advisor_small";
    public const string ADVISOR_CONTEMPLATIVE = "char_advisorcontemplative_medium";
    public const string PHOTOGRAPHER = "char_photographer_small";
    /// <summary>
    /// The star constants lead to keys with "heart" in them, so look for the pictures under that
    /// word.
    /// </summary>
    public const string STAR = "icon_heart";
    public const string FULL_STAR = "2_hearts_pink";
    public const string EMPTY_STAR = "2_hearts_grey";
    /// <summary>
    /// The key has "l" where the constant says RIGHT, and the next pair has "r" with LEFT. Swapping
    /// the strings to make them agree would swap the two pictures on the screen.
    /// </summary>
    public const string HALF_STAR_RIGHT = "2_hearts_l_grey";
    public const string HALF_STAR_LEFT = "2_hearts_r_grey";
    public const string FRIEND_INVITE = "char_advisor_medium";
    /// <summary>
    /// The space is part of the key. The "icons" table is split at tabs, so a row for this name can
    /// hold it unbroken; an underscore instead would make another key.
    /// </summary>
    public const string CHOOSE_FRIEND_GIFT = "geschenk rot";
    public const string FRIEND_GIFT_RECEIVED = "geschenke_blau";
    public const string FRIEND_MESSAGE = "envelope_full";
    public const string ICON_HELP_ALL_FRIENDS = "2_hearts_pink";
    public const string CHAR_GUIDE = "char_guide_medium";
    public const string NPC = "icon_inventory_filter_guests";
    public const string NPC_GIFT = "icon_gift";
    public const string NPC_GIFT_MENU = "icon_lounge_gift_menu";

    // Guilds
    public const string GUILD_ENTER = "icon_guild_enter";
    public const string GUILD_SEARCH = "icon_guild_list";
    public const string GUILD_DONATION = "icon_guild_donation";
    public const string GUILD_CONTEST = "icon_guild_competition";
    public const string GUILD_APPLICATION = "icon_guild_application";
    public const string GUILD_NOTIFICATION = "icon_guild_notification";
    /// <summary>
    /// Empty like UNLOCK_PARK, so it finds nothing by itself. With ShowIcon the image still appears
    /// if the caller passes a sprite as "found", because that counts before the name.
    /// </summary>
    public const string GUILD_EMBLEM = "";
    public const string GUILD_RANKING_ALL_CLUBS = "icon_guild_ranking_allclubs";

    // Achievements
    public const string ACHIEVEMENT_BREEDING_EXPERT = "icon_achievement_breeding_expert";
    public const string ACHIEVEMENT_DECORATION_EXPERT = "icon_achievement_decoration_expert";
    public const string ACHIEVEMENT_EMPLOYEE_EXPERT = "icon_achievement_employee_expert";
    public const string ACHIEVEMENT_GRASS_EXPERT = "icon_achievement_grass_expert";
    public const string ACHIEVEMENT_EXPANSION_EXPERT = "icon_achievement_expansion_expert";
    public const string ACHIEVEMENT_FEEDING_EXPERT = "icon_achievement_feeding_expert";
    public const string ACHIEVEMENT_HEARTS_EXPERT = "icon_achievement_hearts_expert";
    public const string ACHIEVEMENT_HERD_EXPERT = "icon_achievement_herd_expert";
    public const string ACHIEVEMENT_JUNGLE_EXPERT = "icon_achievement_jungle_expert";
    public const string ACHIEVEMENT_MOUNTAIN_EXPERT = "icon_achievement_mountain_expert";
    public const string ACHIEVEMENT_RARITY_EXPERT = "icon_achievement_rarity_expert";
    public const string ACHIEVEMENT_SATISFACTION_EXPERT = "icon_achievement_satisfaction_expert";
    public const string ACHIEVEMENT_SAVANNA_EXPERT = "icon_achievement_savanna_expert";
    public const string ACHIEVEMENT_LAIR_EXPERT = "icon_achievement_lair_expert";
    public const string ACHIEVEMENT_SHOP_EXPERT = "icon_achievement_shop_expert";
    public const string ACHIEVEMENT_STEPPE_EXPERT = "icon_achievement_steppe_expert";
    public const string ACHIEVEMENT_TOY_EXPERT = "icon_achievement_toy_expert";

    // Categories of tips
    public const string ICON_TIP_CATEGORY_ANIMALS = "icon_category_animal";
    public const string ICON_TIP_CATEGORY_VISITORS = "icon_besucher4";
    public const string ICON_TIP_CATEGORY_SHOPS = "icon_shop";
    public const string ICON_TIP_CATEGORY_DECORATION = "icon_category_flower";
    public const string ICON_TIP_CATEGORY_BOOSTER = "icon_truhe";
    /// <summary>
    /// This is the key for tips about employees, in spite of "shop" in the string. Tips about shops
    /// use "icon_shop".
    /// </summary>
    public const string ICON_TIP_CATEGORY_EMPLOYEE = "icon_category_shop";
    public const string ICON_TIP_CATEGORY_ENCLOSURE = "icon_category_border";
    public const string ICON_TIP_CATEGORY_FRIENDS = "icon_friends";
    /// <summary>
    /// Also the answer for a category that has no arm of its own in GetIconForTipCategory.
    /// </summary>
    public const string ICON_TIP_CATEGORY_GENERAL = "icon_faq";
    public const string ICON_TIP_CATEGORY_GUILD = "icon_guild_home";
    public const string ICON_TIP_CATEGORY_MONEY = "icon_currency_default";
    public const string ICON_TIP_CATEGORY_SHELLGAME = "icon_shellgame";
    public const string ICON_TIP_CATEGORY_SEASONPASS = "icon_penguin";
    public const string ICON_TIP_CATEGORY_REHAB = "icon_park_zaz_rehab";
    public const string ICON_TIP_CATEGORY_PREMIUMACCOUNT = "icon_scroll";

    /// <summary>Diamonds, or else coins. Each currency also has an icon of its own, its <c>IconName</c>.</summary>
    public static string GetIconForCurrency(Currency currency) => currency == Currency.Premium ? CURRENCY_PREMIUM : CURRENCY_DEFAULT;

    /// <summary>
    /// Turns a category into a key, not a picture, and never returns null or an empty string.
    /// TipCategory.Money, for example, gives "icon_currency_default", the same key that
    /// GetIconForCurrency gives for coins. The last arm takes in undefined values as well, so a new
    /// member of TipCategory compiles without complaint and shows "icon_faq" until it gets an arm
    /// here.
    /// </summary>
    public static string GetIconForTipCategory(TipCategory category) => category switch
    {
        TipCategory.Animals => ICON_TIP_CATEGORY_ANIMALS,
        TipCategory.Visitors => ICON_TIP_CATEGORY_VISITORS,
        TipCategory.Decoration => ICON_TIP_CATEGORY_DECORATION,
        TipCategory.Booster => ICON_TIP_CATEGORY_BOOSTER,
        TipCategory.Employee => ICON_TIP_CATEGORY_EMPLOYEE,
        TipCategory.Enclosure => ICON_TIP_CATEGORY_ENCLOSURE,
        TipCategory.Friends => ICON_TIP_CATEGORY_FRIENDS,
        TipCategory.Guild => ICON_TIP_CATEGORY_GUILD,
        TipCategory.Money => ICON_TIP_CATEGORY_MONEY,
        TipCategory.Shops => ICON_TIP_CATEGORY_SHOPS,
        TipCategory.PremiumAccount => ICON_TIP_CATEGORY_PREMIUMACCOUNT,
        TipCategory.Shellgame => ICON_TIP_CATEGORY_SHELLGAME,
        TipCategory.Seasonpass => ICON_TIP_CATEGORY_SEASONPASS,
        TipCategory.Rehab => ICON_TIP_CATEGORY_REHAB,
        _ => ICON_TIP_CATEGORY_GENERAL,
    };
}
