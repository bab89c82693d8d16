using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Server.Features.Friends;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Tests.Play.Friends;

/// <summary>Lets a test begin with friends.</summary>
internal static class PreparedFriends
{
    extension(PreparedPlayer player)
    {
        /// <summary>He has chosen his name.</summary>
        public PreparedPlayer Named(string name) => player.With(self => player.Feature<UserDetails>().SetLoginPassword(self, name));

        /// <summary>He knows a neighbour, who has left so much for him.</summary>
        public PreparedPlayer Friend(string neighbour, int points = 0, params string[] gifts) => player.With(self =>
        {
            var relation = player.Feature<Acquaintances>().Begin(self, self.Other(Neighbourhood.IdOf(neighbour)));
            (relation.Sides[1].State, relation.Accepted) = (FriendState.Accepted, self.Now);
            (relation.Of(self).Received, relation.Of(self).Gifts) = (points, [.. gifts]);
        });

        /// <summary>A friend has ended the friendship.</summary>
        public PreparedPlayer LeftBy(string friend) => player.With(self =>
        {
            var (friends, other) = (player.Feature<Acquaintances>(), self.Other(Neighbourhood.IdOf(friend)));
            friends.End(other, friends.Between(self, other.Id)!);
        });

        /// <summary>A neighbour would like to be his friend.</summary>
        public PreparedPlayer AskedBy(string neighbour) => player.With(self =>
            player.Feature<Acquaintances>().Begin(self.Other(Neighbourhood.IdOf(neighbour)), self));
    }
}
