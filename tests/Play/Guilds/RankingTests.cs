/*
 * Checks that the ranking stays complete when a guild changes its place between the loading of two
 * pages, by making one fall on the server and then loading both pages again.
 */
using GuildRecord = Halvorn.Fennic.Server.Features.Guilds.Guild;

namespace Halvorn.Tests.Play.Guilds;

/// <summary>The player looks where his guild stands among all.</summary>
public sealed class RankingTests : PlayTest
{
    [Fact]
    public void A_guild_that_falls_while_he_pages_on_leaves_no_gap_behind()
    {
        const int Page = 10;
        game.Start(player => player.Level(20).InGuild());
        game.Until(() => game.Guilds.Guild is not null, "the guild is there");
        var ranking = game.Guilds.GetRankingManager();
        Fetch(1);
        // The third of the first page, so its fall moves up those behind it.
        var falling = ranking.GlobalRanking[2].Id;
        game.OnServer(player => player.Documents.Find<GuildRecord>($"{falling}")!.Xp = 12000);
        // Loads ranks 11 to 20. The guild that was 11th is now 10th and is missing from this page.
        Fetch(1 + Page);
        Assert.Contains(ranking.GlobalRanking, entry => entry.Id == falling && entry.Rank > Page);
        Fetch(1);
        // Loading the first page again must yield 1 to 10 without gap or duplicate.
        Assert.Equal(Enumerable.Range(1, Page), ranking.GlobalRanking.Select(entry => entry.Rank).Take(Page));

        void Fetch(int first)
        {
            ranking.GetGlobalRankingPage(first, Page);
            game.Run(1);
        }
    }
}
