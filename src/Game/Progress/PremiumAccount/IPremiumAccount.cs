using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>The player's premium account. He has one from the first day, even if he has never paid for it.</summary>
public interface IPremiumAccount
{
    long CurrentXp { get; }
    int CurrentLevel { get; }

    /// <summary>The id of what he has paid for, if anything.</summary>
    string? CurrentTier { get; }

    /// <summary>The end of the time that is paid for.</summary>
    EpochTime? ExpireTime { get; }

    /// <summary>After that end, the account can be extended until then.</summary>
    EpochTime? ExtendTimeLimit { get; }

    /// <summary>Today's presents are still to be taken.</summary>
    bool DailyBonusCollectable { get; }

    /// <summary>The stamps on the card.</summary>
    int ExtendedCount { get; }

    /// <summary>From then on there is another quest.</summary>
    EpochTime? NextQuestTime { get; set; }

    int TimesExtended { get; }

    /// <summary>Tier and times as the rules reckon with them.</summary>
    AccountTerm Term { get; }
}
