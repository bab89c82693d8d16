using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player, as the server knows them. What can be set here changes as the player's commands succeed.</summary>
public interface IUser
{
    MongoId Id { get; }
    UserRole Role { get; }
    string Username { get; set; }

    /// <summary>How the player came to the game.</summary>
    string? Referrer { get; set; }

    ISettings Settings { get; }

    /// <summary>What his figure wears.</summary>
    VOAvatar Avatar { get; }

    /// <summary>At the login. <see cref="Progress.Levels.IUserLevelProvider"/> knows how far the player is now.</summary>
    long CurrentXp { get; }

    /// <inheritdoc cref="CurrentXp"/>
    int CurrentLevel { get; }

    bool TutorialFinished { get; set; }

    /// <summary>The player at the publisher's payment server; 0 as long as that is not known.</summary>
    long PaymentId { get; }

    /// <summary>What the player tells the support.</summary>
    string SupportId { get; }

    IReadOnlyList<string> ExecutedTriggers { get; }

    /// <summary>Triggers whose time had come for the game, but not for the server.</summary>
    IReadOnlyList<string> DisputedTriggers { get; }

    /// <summary>Of each series of triggers the one whose turn it was at the login, if its time had come; and the beginnings of hunts.</summary>
    IReadOnlyList<string> DueTriggers { get; }
    List<int> RedeemedEventCalendarDays { get; set; }

    /// <summary>The player has paid with real money.</summary>
    bool HasPayedPremium { get; set; }

    /// <summary>None for a player who has recruited nobody, and whom nobody has.</summary>
    VORecruitData? RecruitData { get; set; }

    List<string> FinishedDialogues { get; set; }
    string? PaymentURL { get; set; }
    string? PaymentURLSeasonPassVip { get; set; }
    string? PaymentURLSeasonPassPremium { get; set; }
}
