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

    public long CurrentXp { get; set; }

    public int CurrentLevel { get; set; }

    public bool TutorialFinished { get; set; }

    [JsonProperty("dialogues_finished")]
    public List<string> FinishedDialogues { get; set; } = [];

    [JsonProperty("cutscenes_finished")]
    public List<string> FinishedCutscenes { get; set; } = [];

    public string SupportId { get; set; } = "";

    public long PaymentId { get; set; }

    public List<string> ExecutedTriggers { get; set; } = [];

    IReadOnlyList<string> IUser.ExecutedTriggers => ExecutedTriggers;

    public IReadOnlyList<string> DisputedTriggers { get; set; } = [];

    public IReadOnlyList<string> DueTriggers { get; set; } = [];

    public List<Task> Tasks { get; set; } = [];

    /// <summary>By their templates, as the failed ones are.</summary>
    public List<string> RedeemedTasks { get; set; } = [];

    public List<string> FailedTasks { get; set; } = [];

    public int ZazLevel { get; set; }

    /// <summary>None before the player's first season.</summary>
    public VOSeasonPassUserData? SeasonPass { get; set; }

    public VOPremiumAccount PremiumAccount { get; set; } = new();

    public List<VOUserAchievementProgress>? AchievementProgress { get; set; }

    /// <summary>Achievements whose next level the server has refused, since it has counted less than the game.</summary>
    public HashSet<MongoId> DisputedAchievements { get; set; } = [];

    public List<VOPaymentPackage> UnlockedPaymentPackages { get; set; } = [];

    /// <summary>By the store's names of the packages.</summary>
    [JsonProperty("payment_store_items")]
    public Dictionary<string, VOBoughtPaymentPackageAmount> BoughtPaymentPackages { get; set; } = [];

    /// <summary>What the player has done so far, by the names of the counters.</summary>
    public Dictionary<string, float> Statistics { get; set; } = [];

    /// <summary>What the player owns and has not placed.</summary>
    public List<VOUserProduct> Warehouse { get; set; } = [];

    /// <summary>The guests that the player has placed, in all his parks.</summary>
    [JsonProperty("npcs")]
    public List<NPCData> NPCs { get; set; } = [];
    public List<VOBooster> Boosters { get; set; } = [];

    [JsonProperty("shell_game")]
    public ShellgameUserData? ShellgameUserData { get; set; }

    public List<string> AvailableCollections { get; set; } = [];

    public List<string> RedeemedCollections { get; set; } = [];

    public List<string> AvailableParks { get; set; } = [];

    public List<string> UnlockedParks { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<UnlockableFeature>))]
    public List<UnlockableFeature> UnlockedObjects { get; set; } = [];

    public VORehabShopOffer? RehabShopOffer { get; set; }

    /// <summary>Those that the player takes part in.</summary>
    public List<VOUserEvent> Events { get; set; } = [];

    /// <summary>What he has bought with their currency.</summary>
    public List<VOEventReward> EventShop { get; set; } = [];

    [JsonProperty("event_calendar_days")]
    public List<int> RedeemedEventCalendarDays { get; set; } = [];

    /// <summary>When the daily videos of the last 24 hours were watched.</summary>
    public List<EpochTime>? VideoAds { get; set; }

    public int VideoAdPoints { get; set; }

    public List<EpochTime>? BonusVideoAds { get; set; }

    public VOPiggyBank? PiggyBank { get; set; }

    [JsonProperty("calendar")]
    public VORewardCalendarData? RewardCalendar { get; set; }

    public VOLoginRewardData? LoginReward { get; set; }

    [JsonProperty("personalized_offers")]
    public VOPersonalizedOffer? PersonalizedOffer { get; set; }

    [JsonProperty("max_friends")]
    public int MaxFriendSlots { get; set; }

    public List<VOFriendGiftSelection> PendingFriendGifts { get; set; } = [];
    [JsonProperty("recruited")]
    public VORecruitData? RecruitData { get; set; }

    public bool HasPayedPremium { get; set; }

    public string? PaymentURL { get; set; }

    [JsonProperty("payment_url_vip")]
    public string? PaymentURLSeasonPassVip { get; set; }

    [JsonProperty("payment_url_premium")]
    public string? PaymentURLSeasonPassPremium { get; set; }
}
