using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Members;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>The player's guild, for those who only look at it.</summary>
public interface IGuild
{
    MongoId Id { get; }
    string Name { get; }
    int MaxMembers { get; }
    string LanguageCode { get; }
    EpochTime? Created { get; }
    int CurrentLevel { get; }

    /// <summary>Of its whole life.</summary>
    long CurrentXp { get; }

    int ParticipatedContests { get; }
    string? Description { get; }
    IEnumerable<IGuildMember> Members { get; }

    /// <summary>The ids of the packs.</summary>
    IReadOnlyList<string> UnlockedStickers { get; }

    /// <inheritdoc cref="UnlockedStickers"/>
    IReadOnlyList<string> UnlockedEmblems { get; }

    VOEmblemInfo? Emblem { get; }

    /// <summary>Players may apply.</summary>
    bool Searching { get; }
}
