using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Contests;
using Halvorn.Fennic.Social.Guilds.Donations;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Social.Guilds.Shop;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Knows the player's guild, and leads to all that can be done in it.</summary>
public interface IGuildManager
{
    /// <summary>None while he is in no guild.</summary>
    IGuild? Guild { get; }

    /// <summary>The player as its member; none while he is in no guild.</summary>
    IGuildMember? UserMember { get; }

    IGuildInviteManager GetInviteManager();

    IGuildDonationManager GetDonationManager();

    IGuildContestManager GetContestManager();

    IGuildNotificationManager GetNotificationManager();

    IGuildEmblemManager GetEmblemManager();

    IGuildMemberManager GetMemberManager();

    IGuildRankingManager GetRankingManager();

    IGuildShopManager GetGuildShop();

    /// <summary>Opens one of the guild's windows. If he is in no guild any more, what still leads there leads nowhere.</summary>
    void ShowWindow<TWindow>(bool animate = false) where TWindow : GuildBaseWindow;

    void ShowGuildCreationWindow();

    void ShowOverviewWindow();

    void ShowHistoryWindow();

    /// <summary>Asks first, and founds a guild if the player agrees.</summary>
    /// <param name="languageCode">What is spoken in it.</param>
    /// <param name="name">Its name.</param>
    /// <param name="currency">What is paid with.</param>
    /// <param name="onPaymentResult">Hears whether it has been paid for.</param>
    void CreateGuild(string languageCode, string name, Currency currency, Action<bool>? onPaymentResult);

    /// <summary>The server has founded the player's guild.</summary>
    void SetGuildData(CreateGuildResponse response);

    void SetDescriptionAndLanguage(string description, string languageCode);

    /// <summary>The player is no longer in his guild.</summary>
    void OnUserLeftGuild();

    /// <summary>What a guild with this experience has reached.</summary>
    VOGuildLevelTemplate? GetLevelTemplateByXp(long xp);

    VOGuildLevelTemplate? GetLevelTemplateByLevel(int level);

    /// <summary>The server has said whether players may apply.</summary>
    void SetSearching(bool searching);

    /// <summary>Guilds can win it in a contest.</summary>
    bool IsContestReward(string productId);
}
