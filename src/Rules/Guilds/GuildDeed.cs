namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>What can be done in a guild. <see cref="GuildRights"/> says who may.</summary>
public enum GuildDeed
{
    /// <summary>Read whatever all members may see.</summary>
    Look,

    Post,
    Donate,

    /// <summary>Pin what stands on the board, and delete what others have written.</summary>
    TendBoard,

    /// <summary>Invite players, and answer those who apply.</summary>
    Invite,

    /// <summary>Make others members or co-leads, or throw them out.</summary>
    ManageMembers,

    ChangeEmblem,

    /// <summary>Start a donation, and redeem it.</summary>
    RunDonations,

    EnterContest,
    HandOverLead,

    /// <summary>Change what the guild tells about itself.</summary>
    Describe,
}
