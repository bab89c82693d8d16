/*
 * Gives testers players to log in as. Both commands get theirs from Make, which looks the login up
 * and founds a new zoo only when the name is unknown, so repeating a command reuses the same
 * player. One command can then make him a friend of the tester, the other founds a guild for him.
 */
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Debug;

/// <summary>Makes players up for testers, who can log in as them by their names. A name that is known already stays whose it is.</summary>
internal sealed class TestPlayers(
    Neighbourhood neighbourhood, NeighbourParks parks, Acquaintances acquaintances, GuildFounding founding) : IFeature
{
    private const string Language = "EN";

    [Command("generateUserDebugCommand"), Developer]
    public void GenerateUser(Player player, [MaxLength(24)] string login, bool asFriend)
    {
        var made = Make(player, login);
        // Nothing is begun with the tester himself, nor where the two already have a relation,
        // whatever its state.
        if (!asFriend || made.Id == player.Id || acquaintances.Between(player, made.Id) is not null) return;
        var relation = acquaintances.Begin(player, made);
        // Copying the tester's state to the other side and setting Accepted settles the friendship
        // without the made player having to answer.
        relation.Of(made).State = relation.Of(player).State;
        relation.Accepted = player.Now;
    }

    [Command("generateUserWithGuildDebugCommand"), Developer]
    public void GenerateUserWithGuild(Player player, [MaxLength(24)] string login, bool asFriend = false)
    {
        var made = Make(player, login);
        var name = $"Zoo of {login}";
        // A player who is in a guild already, or a name that is taken, ends the command quietly
        // with no guild founded.
        if (made.Read<Membership>().GuildId is null && !player.Documents.ListingsOf<Guild>().HasName(name)) founding.FoundBy(made, name, Language);
    }

    /// <summary>His zoo is about as far as that of the tester.</summary>
    private Player Make(Player player, string login)
    {
        var known = AccountBook.Find(player.Documents, AccountBook.NameKey(login));
        var made = new Player(player.Documents, known ?? ObjectId.New(), player.Now);
        // Only a new player is moved in; a known one keeps his zoo and level. The level is at
        // least 1, even if the tester's is lower.
        if (known is null) neighbourhood.MoveIn(made, login, Math.Max(1, player.Read<Experience>().Level), parks.Themes.First());
        return made;
    }
}
