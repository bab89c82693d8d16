using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.LoginRewards;
using Halvorn.Fennic.Economy.Packages;
using Halvorn.Fennic.Economy.PersonalizedOffers;
using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Economy.RewardCalendar;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Npcs;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Games.ShellGame;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.PremiumAccount;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Ui.Settings;
using Newtonsoft.Json;
using Task = Halvorn.Fennic.Progress.Tasks.Task;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player's record. Each feature reads its part of it after the login.</summary>
public sealed class GetUserResponse : IUser, IUserFriendsInfo
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "0";

    public UserRole Role { get; set; }

    [JsonProperty("login")]
    public string Username { get; set; } = "";

    [JsonProperty("ref")]
    public string? Referrer { get; set; }

    /// <summary>Amounts by the names of their currencies.</summary>
    public Dictionary<string, long> Balance { get; set; } = [];

    public Settings Settings { get; set; } = new();
    public VOAvatar Avatar { get; set; } = new();

    ISettings IUser.Settings => Settings;

    [JsonProperty("current_xp")]
    public long CurrentXp { get; set; }

    [JsonProperty("current_level")]
    public int CurrentLevel { get; set; }

    [JsonProperty("tutorial_finished")]
    public bool TutorialFinished { get; set; }

    [JsonProperty("dialogues_finished")]
    public List<string> FinishedDialogues { get; set; } = [];

    [JsonProperty("cutscenes_finished")]
    public List<string> FinishedCutscenes { get; set; } = [];

    [JsonProperty("support_id")]
    public string SupportId { get; set; } = "";

    [JsonProperty("payment_id")]
    public long PaymentId { get; set; }

    [JsonProperty("executed_triggers")]
    public List<string> ExecutedTriggers { get; set; } = [];

    IReadOnlyList<string> IUser.ExecutedTriggers => ExecutedTriggers;

    [JsonProperty("disputed_triggers")]
    public IReadOnlyList<string> DisputedTriggers { get; set; } = [];

    [JsonProperty("due_triggers")]
    public IReadOnlyList<string> DueTriggers { get; set; } = [];

    public List<Task> Tasks { get; set; } = [];

    /// <summary>By their templates, as the failed ones are.</summary>
    [JsonProperty("redeemed_tasks")]
    public List<string> RedeemedTasks { get; set; } = [];

    [JsonProperty("failed_tasks")]
    public List<string> FailedTasks { get; set; } = [];

    [JsonProperty("zaz_level")]
    public int ZazLevel { get; set; }

    /// <summary>None before the player's first season.</summary>
    [JsonProperty("season_pass")]
    public VOSeasonPassUserData? SeasonPass { get; set; }

    [JsonProperty("premium_account")]
    public VOPremiumAccount PremiumAccount { get; set; } = new();

    [JsonProperty("achievement_progress")]
    public List<VOUserAchievementProgress>? AchievementProgress { get; set; }

    /// <summary>Achievements whose next level the server has refused, since it has counted less than the game.</summary>
    [JsonProperty("disputed_achievements")]
    public HashSet<MongoId> DisputedAchievements { get; set; } = [];

    [JsonProperty("unlocked_payment_packages")]
    public List<VOPaymentPackage> UnlockedPaymentPackages { get; set; } = [];

    /// <summary>By the store's names of the packages.</summary>
    [JsonProperty("payment_store_items")]
    public Dictionary<string, VOBoughtPaymentPackageAmount> BoughtPaymentPackages { get; set; } = [];

    /// <summary>What the player has done so far, by the names of the counters.</summary>
    public Dictionary<string, float> Statistics { get; set; } = [];

    /// <summary>What the player owns and has not placed.</summary>
    public List<VOUserProduct> Warehouse { get; set; } = [];

    /// <summary>The guests that the player has placed, in all his parks.</summary>
    public List<NPCData> NPCs { get; set; } = [];
    public List<VOBooster> Boosters { get; set; } = [];

    [JsonProperty("shell_game")]
    public ShellgameUserData? ShellgameUserData { get; set; }

    [JsonProperty("available_collections")]
    public List<string> AvailableCollections { get; set; } = [];

    [JsonProperty("redeemed_collections")]
    public List<string> RedeemedCollections { get; set; } = [];

    [JsonProperty("available_parks")]
    public List<string> AvailableParks { get; set; } = [];

    [JsonProperty("unlocked_parks")]
    public List<string> UnlockedParks { get; set; } = [];

    [JsonProperty("unlocked_objects"), JsonConverter(typeof(ForgivingListConverter<UnlockableFeature>))]
    public List<UnlockableFeature> UnlockedObjects { get; set; } = [];

    [JsonProperty("rehab_shop_offer")]
    public VORehabShopOffer? RehabShopOffer { get; set; }

    /// <summary>Those that the player takes part in.</summary>
    public List<VOUserEvent> Events { get; set; } = [];

    /// <summary>What he has bought with their currency.</summary>
    [JsonProperty("event_shop")]
    public List<VOEventReward> EventShop { get; set; } = [];

    [JsonProperty("event_calendar_days")]
    public List<int> RedeemedEventCalendarDays { get; set; } = [];

    /// <summary>When the daily videos of the last 24 hours were watched.</summary>
    [JsonProperty("video_ads")]
    public List<EpochTime>? VideoAds { get; set; }

    [JsonProperty("video_ad_points")]
    public int VideoAdPoints { get; set; }

    [JsonProperty("bonus_video_ads")]
    public List<EpochTime>? BonusVideoAds { get; set; }

    [JsonProperty("piggy_bank")]
    public VOPiggyBank? PiggyBank { get; set; }

    [JsonProperty("calendar")]
    public VORewardCalendarData? RewardCalendar { get; set; }

    [JsonProperty("login_reward")]
    public VOLoginRewardData? LoginReward { get; set; }

    [JsonProperty("personalized_offers")]
    public VOPersonalizedOffer? PersonalizedOffer { get; set; }

    [JsonProperty("max_friends")]
    public int MaxFriendSlots { get; set; }

    [JsonProperty("pending_friend_gifts")]
    public List<VOFriendGiftSelection> PendingFriendGifts { get; set; } = [];
    [JsonProperty("recruited")]
    public VORecruitData? RecruitData { get; set; }

    [JsonProperty("has_payed_premium")]
    public bool HasPayedPremium { get; set; }

    [JsonProperty("payment_url")]
    public string? PaymentURL { get; set; }

    [JsonProperty("payment_url_vip")]
    public string? PaymentURLSeasonPassVip { get; set; }

    [JsonProperty("payment_url_premium")]
    public string? PaymentURLSeasonPassPremium { get; set; }
}
