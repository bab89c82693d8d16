using Halvorn.Fennic.Server.Features.Accounts;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>The players that are there from the start, so that nobody is alone: the table "neighbours".</summary>
internal sealed class Neighbourhood(Tables tables, AccountBook accounts) : IFeature
{
    private readonly IReadOnlyList<Neighbour> all = tables.Read<Neighbour>("neighbours");

    public static string IdOf(string name) => ObjectId.Of($"neighbour {name}");

    [ServerStart]
    public void MoveIn(Turn turn)
    {
        foreach (var neighbour in all)
        {
            var id = IdOf(neighbour.Name);
            if (turn.Documents.Find<Account>(id) is not null) continue;
            var player = accounts.Open(turn.Documents, turn.Now, id, neighbour.Name);
            player.Get<Experience>().Level = neighbour.Level;
        }
    }

    private sealed record Neighbour(string Name, int Level);
}
