namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>
/// How the server answers a deed in a guild: that it is done, or why not. The table "guild_answers" words each reason for the player.
/// </summary>
public static class GuildAnswer
{
    public const string Success = "success";

    /// <summary>For what no honest client asks.</summary>
    public const string Failed = "failed";

    /// <summary>He is no longer in the guild.</summary>
    public const string NoMember = "no_member";

    public const string InsufficientPermissions = "insufficient_permissions";
    public const string GuildNotFound = "guild_not_found";
    public const string GuildFull = "guild_max_members";

    /// <summary>The player is in a guild already.</summary>
    public const string InGuild = "in_guild";

    /// <summary>A text is too short, too long, or holds what can't be shown.</summary>
    public const string UnfitText = "unfit_text";

    public const string NameTaken = "name_taken";

    /// <summary>The guild takes no applications at present.</summary>
    public const string NotSearching = "not_searching";

    /// <summary>One has written to the other already.</summary>
    public const string LetterSent = "letter_sent";

    /// <summary>Others have to be answered first.</summary>
    public const string TooManyLetters = "too_many_letters";

    /// <summary>It was answered or withdrawn already.</summary>
    public const string LetterNotFound = "letter_not_found";

    /// <summary>Nobody has that support id.</summary>
    public const string PlayerNotFound = "player_not_found";

    /// <summary>The guild collects for that already.</summary>
    public const string AlreadyStarted = "already_started";

    /// <summary>The guild has had that, and it comes only once.</summary>
    public const string AlreadyUsed = "already_used";

    /// <summary>The guild has an event already, and only one at a time.</summary>
    public const string EventRunning = "event_running";

    public const string AlreadyRedeemed = "already_redeemed";

    /// <summary>Others have given something meanwhile.</summary>
    public const string NotNeeded = "not_needed";

    /// <summary>He has not been in the guild for long enough.</summary>
    public const string TooEarly = "too_early";

    /// <summary>A guild is in one contest at a time.</summary>
    public const string AlreadyParticipating = "already_participating";

    public const string ContestOver = "contest_over";
}
