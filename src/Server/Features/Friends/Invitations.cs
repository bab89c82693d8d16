using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Settings;
using Halvorn.Fennic.Server.Features.Unlocking;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Brings players together, and apart. A player who is no longer there is told from the answer, never by an error.</summary>
internal sealed class Invitations(Acquaintances acquaintances, Neighbourhood neighbours, Townsfolk townsfolk) : IFeature
{
    /// <summary>Whoever is asked by more has to answer some first.</summary>
    private const int MostOpen = 50;

    private const int MostSuggestions = 12;

    [Call("friends")]
    public object CreateInvite(Player player, string name, FriendInviteType inviteType)
    {
        var id = inviteType == FriendInviteType.id ? name : AccountBook.Find(player.Documents, KeyOf(name, inviteType));
        if (id is not null) townsfolk.MoveIn(player, id);
        var other = id is null || id == player.Id ? null : player.FindOther(id);
        var state = other is null ? ValidateInviteState.Unknown : Invite(player, other);
        return new { Success = state == ValidateInviteState.New, IsEmail = false, Username = other?.Read<Account>().Name ?? name, State = state };
    }

    [Call("friends")]
    public object AcceptInvite(Player player, string inviteId)
    {
        var relation = acquaintances.Find(player, inviteId);
        if (relation?.StateFor(player) != FriendState.FriendInvited)
            return new { Success = relation?.StateFor(player) == FriendState.Accepted, Reason = (int)ValidateInviteState.Deleted };
        return new { Success = Accept(player, relation), Reason = (int)ValidateInviteState.Amount };
    }

    /// <param name="player">Ends a friendship, or what was to become one.</param>
    /// <param name="inviteId">Of their relation.</param>
    /// <param name="seen">How he has seen it. An invitation that has been accepted since can't be taken back.</param>
    [Call("friends")]
    public bool RemoveInvite(Player player, string inviteId, FriendState? seen = null)
    {
        if (acquaintances.Find(player, inviteId) is not { } relation) return true;
        if (seen == FriendState.UserInvited && relation.StateFor(player) == FriendState.Accepted) return false;
        acquaintances.End(player, relation);
        return true;
    }

    /// <summary>Friends of friends, and neighbours who have come about as far.</summary>
    [Call("friends")]
    public IEnumerable<object> GetFriendSuggestions(Player player)
    {
        var known = acquaintances.Of(player).Select(relation => relation.OtherThan(player).UserId).Append(player.Id).ToHashSet();
        var level = player.Read<Experience>().Level;
        return acquaintances.FriendsOf(player).Select(relation => player.FindOther(relation.OtherThan(player).UserId)!)
            .Where(friend => !townsfolk.IsMadeUp(friend.Id))
            .SelectMany(friend => acquaintances.FriendsOf(friend).Select(relation => relation.OtherThan(friend).UserId))
            .Where(id => !townsfolk.IsMadeUp(id))
            .Concat(neighbours.ByLevel(level)).Distinct().Where(id => !known.Contains(id))
            .Select(player.FindOther).OfType<Player>().Where(other => HasFriendsBook(other) && MayBeInvited(other)).Take(MostSuggestions)
            .Select(other => new
            {
                _id = other.Id, Login = other.Read<Account>().Name, CurrentLevel = other.Read<Experience>().Level,
                Settings = new { AvatarId = Profiles.PortraitOf(other) },
            });
    }

    /// <summary>Two who ask each other are friends.</summary>
    public ValidateInviteState Invite(Player player, Player other)
    {
        if (acquaintances.Between(player, other.Id) is { } known) return known.StateFor(player) switch
        {
            FriendState.Accepted => ValidateInviteState.Accepted,
            FriendState.UserInvited => ValidateInviteState.Invite,
            FriendState.FriendInvited => Accept(player, known) ? ValidateInviteState.Accepted : ValidateInviteState.Amount,
            _ => ValidateInviteState.Occupied,
        };
        if (!HasFriendsBook(other)) return ValidateInviteState.Friendfeature;
        if (!MayBeInvited(other)) return ValidateInviteState.Blocked;
        if (!acquaintances.HasPlace(player)) return ValidateInviteState.Amount;
        acquaintances.Tidy(other);
        // He has removed the player a short time ago.
        if (acquaintances.Between(other, player.Id) is not null) return ValidateInviteState.Occupied;
        if (acquaintances.Of(other).Count(relation => relation.StateFor(other) == FriendState.FriendInvited) >= MostOpen)
            return ValidateInviteState.Amount;
        acquaintances.Begin(player, other);
        return ValidateInviteState.New;
    }

    /// <returns>False if the player has no place left.</returns>
    public bool Accept(Player player, Relation relation)
    {
        if (!acquaintances.HasPlace(player)) return false;
        relation.Of(player).State = FriendState.Accepted;
        relation.Accepted = player.Now;
        return true;
    }

    private static string KeyOf(string name, FriendInviteType type) =>
        type == FriendInviteType.support_id ? AccountBook.SupportKey(name.Trim()) : AccountBook.NameKey(name.Trim());

    private bool HasFriendsBook(Player player) =>
        townsfolk.IsMadeUp(player.Id) || player.Read<Unlocked>().Features.Contains(UnlockableFeature.Friends.Key);

    /// <summary>Only who has chosen his name has also said whether he wants invitations.</summary>
    private static bool MayBeInvited(Player player)
    {
        var settings = player.Read<PlayerSettings>().Values;
        return !Is("username_validated") || Is("invite_enabled");

        bool Is(string key) => settings[key]?.GetValueKind() == System.Text.Json.JsonValueKind.True;
    }
}
