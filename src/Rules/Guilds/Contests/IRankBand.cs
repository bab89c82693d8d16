namespace Halvorn.Fennic.Rules.Guilds.Contests;

/// <summary>The places of a contest that bring the same prize.</summary>
public interface IRankBand
{
    int MinRank { get; }

    /// <summary>0 for all below.</summary>
    int MaxRank { get; }

    /// <summary>For the guild.</summary>
    int GuildXp { get; }

    /// <summary>How much of one whole thing each member gets, in parts of it.</summary>
    int PartsPercent { get; }
}
