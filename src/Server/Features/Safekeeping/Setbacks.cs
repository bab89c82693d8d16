using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Safekeeping;

/// <summary>Remembers what a damaged database has cost until each player has been told, however many starts lie between.</summary>
internal sealed class Setbacks(SafetyCopy copy) : IFeature
{
    /// <summary>Stands for a player whose account is gone with the damage: it is taken to be the next who logs in.</summary>
    private const string Nobody = "nobody";

    [ServerStart]
    public void Note(Documents documents)
    {
        if (copy.Setback == Setback.None) return;
        var players = documents.All<Account>().Where(account => account.Document.Session is not null).ToList();
        foreach (var (player, _) in players) documents.Get<Untold>(player).Setback = copy.Setback;
        if (players.Count == 0) documents.Get<Untold>(Nobody).Setback = Setback.WholeZoo;
    }

    /// <summary>No copy has his zoo yet.</summary>
    [NewPlayer]
    public void KeepSafe() => copy.Hurry();

    /// <summary>What the player has not heard yet. He hears it once.</summary>
    public static Setback Tell(Player player)
    {
        foreach (var owner in (string[])[player.Id, Nobody])
            if (player.Documents.Find<Untold>(owner) is { } untold)
            {
                player.Documents.Remove<Untold>(owner);
                return untold.Setback;
            }
        return Setback.None;
    }

    [Document("UntoldSetback")]
    private sealed class Untold
    {
        public Setback Setback { get; set; }
    }
}
