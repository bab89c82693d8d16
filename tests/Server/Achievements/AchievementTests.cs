/*
 * Checks on a running test server how claims for achievement levels are paid. Change sets the
 * number of watered plants directly in the player's statistics, then claims go out as client
 * commands, and the balance or the list of disputed achievements is read back from the user.
 */
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Tests.Server.Achievements;

public sealed class AchievementTests : TestServer
{
    /// <summary>Its levels ask for 20, 200, 1500 and 8000 plants, and bring 2, 4, 8 and 15 diamonds.</summary>
    private const string Rainmaker = "ach_water";

    /// <summary>
    /// Levels are claimed from 0. The last claim fails for a different reason in each case: too few
    /// plants, the next level not reached, a level claimed twice, level 0 skipped, and a level 4
    /// that does not exist. Before that, 2 + 4 + 8 + 15 = 29 are paid.
    /// </summary>
    [Theory]
    [InlineData(19, new[] { 0 }, 0)]
    [InlineData(20, new[] { 0, 1 }, 2)]
    [InlineData(200, new[] { 0, 0 }, 2)]
    [InlineData(200, new[] { 1 }, 0)]
    [InlineData(8000, new[] { 0, 1, 2, 3, 4 }, 29)]
    public async Task Levels_are_paid_in_their_order_once_and_for_what_was_done_so_the_last_claim_fails(int watered, int[] claims, int paid)
    {
        var client = await Play();
        await Change(client, player => player.Get<PlayerStatistics>()["plants_watered"] = watered);
        var diamonds = (int)(await client.User())["balance"]!["premium"]!;

        var granted = new List<bool>();
        foreach (var level in claims)
        {
            var claim = client.Command(
                "finishUserAchievement", new { achievement_id = Rainmaker, level, action_params = new object[] { } });
            var answer = (await client.Execute(claim))[0]!;
            // A refused claim may still report success and be marked as disputed, so both are
            // looked at.
            granted.Add((bool)answer["success"]! && !(bool)answer["data"]!["disputed"]!);
        }

        Assert.Equal([.. claims[1..].Select(_ => true), false], granted);
        Assert.Equal(diamonds + paid, (int)(await client.User())["balance"]!["premium"]!);
    }

    [Fact]
    public async Task What_was_claimed_too_early_waits_until_enough_has_been_done()
    {
        var client = await Play();
        await Change(client, player => player.Get<PlayerStatistics>()["plants_watered"] = 19);
        var claims = new[] { 0, 1 }.Select(level => client.Command(
            "finishUserAchievement", new { achievement_id = Rainmaker, level, action_params = new object[] { } }));
        // Two disputed claims of one achievement leave its id in the list once.
        Assert.All(await client.Execute([.. claims]), answer => Assert.True((bool)answer!["data"]!["disputed"]!));
        Assert.Equal([Rainmaker], (await client.User())["disputed_achievements"]!.AsArray().Select(id => (string)id!));

        await Change(client, player => player.Get<PlayerStatistics>()["plants_watered"] = 20);
        // No new claim is sent: reaching the 20 plants of level 0 is enough to clear the list,
        // though level 1 asks for 200.
        Assert.Empty((await client.User())["disputed_achievements"]!.AsArray());
    }
}
