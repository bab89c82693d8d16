namespace Halvorn.Fennic.Server.Features.Guilds.Contests;

/// <summary>The contests that a guild has entered, the latest last.</summary>
[Document("ContestDiary")]
internal sealed class ContestDiary
{
    public List<string> Entered { get; set; } = [];
}
