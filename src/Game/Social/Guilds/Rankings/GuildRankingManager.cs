/*
 * Keeps the ranks that have been fetched so far and asks the server only for pages with a gap.
 * Either way the answer goes out as a message and not as a return value, so callers listen first
 * and then read GlobalRanking. Both kinds of request end in the same merge.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <inheritdoc cref="IGuildRankingManager"/>
public sealed class GuildRankingManager(IMessageBus bus, GuildService service, IGuildManager guilds) : IGuildRankingManager
{
    /// <summary>In the order of the ranks. There are gaps between pages that nobody has looked at.</summary>
    public IReadOnlyList<VOGuildRank> GlobalRanking { get; private set; } = [];

    public void Initialize(GetGuildTemplatesResponse templates)
    {
        service.getGlobalRankingPage.OnComplete += MergeIntoRanking;
        service.getGlobalRankingPageForUsersGuild.OnComplete += MergeIntoRanking;
    }

    /// <summary>
    /// Takes off both handlers that Initialize has added and forgets the ranks, so that the next
    /// start begins with an empty ranking.
    /// </summary>
    public void DeInitialize()
    {
        service.getGlobalRankingPage.OnComplete -= MergeIntoRanking;
        service.getGlobalRankingPageForUsersGuild.OnComplete -= MergeIntoRanking;
        GlobalRanking = [];
    }

    public void GetGlobalRankingPage(int startRank, int numEntries)
    {
        if (Holds(startRank, numEntries)) Tell(cached: true);
        else service.GetGlobalRankingPage(startRank, numEntries);
    }

    public void GetGlobalRankingPageForUsersGuild(int numEntries)
    {
        var own = GlobalRanking.FirstOrDefault(entry => entry.Id == guilds.Guild?.Id);
        // With rank 27 and pages of 10, the page begins at 21, and ranks 21 to 30 must all be
        // held. A shorter last page therefore is asked for again.
        if (own is not null && Holds(RankedLines.PageOf(own.Rank, numEntries), numEntries)) Tell(cached: true);
        else service.GetGlobalRankingPageForUsersGuild(numEntries);
    }

    /// <summary>Places change between two pages: the newer one knows who has a place, and which place a guild has.</summary>
    private void MergeIntoRanking(List<VOGuildRank>? page)
    {
        if (page is not null)
        {
            // An older entry goes if its rank or its guild is in the new page. If a guild held at
            // 10 comes back at 11, rank 10 is left as a gap, and its page will be fetched anew.
            var older = GlobalRanking.Where(held => !page.Exists(entry => entry.Rank == held.Rank || entry.Id == held.Id));
            GlobalRanking = [.. older.Concat(page).OrderBy(static entry => entry.Rank)];
        }
        // Told even if the server sent no page, because the pager stops waiting only when a
        // message comes.
        Tell(cached: page is null);
    }

    private bool Holds(int startRank, int numEntries) =>
        RankedLines.Holds(GlobalRanking.Select(static entry => entry.Rank), startRank, numEntries);

    private void Tell(bool cached) => bus.Publish(new GlobalGuildRankingReceivedMessage(this, cached));
}
