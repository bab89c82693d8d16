namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>Who takes part in a contest. It is stored under the contest's id.</summary>
[Document("ContestField")]
internal sealed class ContestField
{
    public List<string> Guilds { get; set; } = [];

    /// <summary>Until then those have given something whom nobody plays.</summary>
    public DateTimeOffset CountedUntil { get; set; }
}
