namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>The tasks that a player has behind him, by their templates.</summary>
[Document("FinishedTasks")]
internal sealed class FinishedTasks
{
    public HashSet<string> Redeemed { get; set; } = [];
    public HashSet<string> Failed { get; set; } = [];
}
