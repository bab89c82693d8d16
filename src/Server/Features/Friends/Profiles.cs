/*
 * Answers the client's questions about a player's friends by joining each relation with the other
 * player's own documents. The calls differ in which relations they pick and in how these are
 * described: the two-argument Describe gathers account, level, parks, trophies and statistics of
 * the friend, and ends by embedding the bare relation that the one-argument Describe gives.
 * PortraitOf stands apart and serves other features of this namespace too.
 */
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Achievements;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Avatars;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Settings;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Users;
using Halvorn.Fennic.Server.Features.ZazLevels;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>Tells a player who his friends are, and how far they have come.</summary>
internal sealed class Profiles(Acquaintances acquaintances, PlayerLevels levels, TrophyCabinet trophies) : IFeature
{
    /// <summary>
    /// The answer's member Level10Animals carries this number in its name, so the two belong
    /// together.
    /// </summary>
    private const int TopLevel = 10;

    /// <summary>All of them, whatever the client asks for: it reads one page only.</summary>
    [Call("friends")]
    public object GetFriends(Player player, int count, int offset)
    {
        // These include open invitations, so Data may hold more entries than Total, which counts
        // only relations that take a place.
        var relations = acquaintances.Of(player);
        return new
        {
            Offset = 0, Total = relations.Count(relation => Friendship.TakesPlace(relation.StateFor(player))),
            FriendJobs = acquaintances.FriendsOf(player).Count(relation => !Helping.HasHelpedToday(player, relation)),
            Data = relations.Select(relation => Describe(player, relation)),
        };
    }

    /// <summary>
    /// Select binds to the one-argument Describe, so no friend's documents are opened here.
    /// </summary>
    [Call("friends")]
    public IEnumerable<object> GetFriendRelations(Player player, int count, int offset) => acquaintances.Of(player).Select(Describe);

    /// <summary>
    /// Ids are sought among the player's own relations only; others are skipped without an error.
    /// </summary>
    [Call("friends")]
    public IEnumerable<object> GetFriendsByIds(Player player, string[] relationIds) =>
        acquaintances.Of(player).Where(relation => relationIds.Contains(relation.Id)).Select(relation => Describe(player, relation));

    /// <summary>The picture that a player has chosen for himself.</summary>
    public static string PortraitOf(Player player) =>
        player.Read<PlayerSettings>().Values["avatar_id"] is System.Text.Json.Nodes.JsonValue chosen && chosen.TryGetValue(out string? id) ? id : "";

    private object Describe(Player player, Relation relation)
    {
        var friend = player.Other(relation.OtherThan(player).UserId);
        // OfType drops the parks for which ParkOf gives null.
        var (experience, parks) = (friend.Read<Experience>(), friend.Read<OwnParks>().Entered.Keys.Select(friend.ParkOf).OfType<Park>().ToList());
        var animals = parks.SelectMany(park => park.Seen<Animal>()).ToList();
        // The Xp shown never falls below what the level needs: with 900 stored and 1000 needed,
        // 1000 is shown. DistinctAnimals counts kinds across all parks, so two animals with the
        // same AnimalId count once, but Level10Animals counts both.
        return new
        {
            _id = friend.Id, Login = friend.Read<Account>().Name, AvatarId = PortraitOf(friend),
            CurrentLevel = experience.Level, CurrentXp = Math.Max(experience.Xp, levels.NeededFor(experience.Level)),
            ExtensionCount = parks.Sum(park => park.State.UnlockedExtensions.Count),
            DistinctAnimals = animals.Select(animal => animal.AnimalId).Distinct().Count(),
            UserAchievementCount = trophies.LevelsShown(friend),
            AnimalBabies = (int)friend.Read<PlayerStatistics>()[StatisticTypes.TYPE_TOTAL_ANIMALS_BRED],
            Level10Animals = animals.Count(animal => animal.Level >= TopLevel),
            ZazLevel = friend.Read<ZooRank>().Level,
            Relation = Describe(relation), Avatar = friend.Read<Avatar>(),
        };
    }

    /// <summary>What waits for one of the two is no business of the other.</summary>
    private static object Describe(Relation relation) => new
    {
        _id = relation.Id,
        Friends = relation.Sides.Select(side => new { side.UserId, side.State, JobDoneDate = side.Helped }),
        relation.Xp, relation.Created, relation.Deleted,
    };
}
