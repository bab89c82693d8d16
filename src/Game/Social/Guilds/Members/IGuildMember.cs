using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Somebody in the player's guild, for those who only look at him.</summary>
public interface IGuildMember
{
    /// <summary>Of his membership.</summary>
    MongoId Id { get; }

    MongoId UserId { get; }
    MongoId GuildId { get; }
    GuildMemberRole Role { get; }
    string Username { get; }
    string AvatarId { get; }

    /// <summary>How far he has come in the guild.</summary>
    int Level { get; }

    /// <summary>How far he has come in the game.</summary>
    int UserLevel { get; }

    /// <summary>What he has earned in the guild.</summary>
    long XP { get; }

    /// <summary>When he joined.</summary>
    EpochTime? Created { get; }
}
