/*
 * Counts a player's friends and invitations from his acquaintances at the moment of asking, so
 * either number can fall again.
 */
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Friends;

namespace Halvorn.Fennic.Server.Features.Conditions;

/// <summary>Counts for the conditions that ask whom the player knows.</summary>
internal sealed class FriendConditions(Acquaintances acquaintances) : IFeature
{
    [Condition]
    public int FriendsInList(Player player) => acquaintances.FriendsOf(player).Count();

    /// <summary>
    /// Accepted relations count too, so an invitation isn't lost when it succeeds: two accepted and
    /// one still open give 3.
    /// </summary>
    [Condition]
    public int FriendsInvited(Player player) =>
        acquaintances.Of(player).Count(relation => relation.StateFor(player) is FriendState.Accepted or FriendState.UserInvited);
}
