namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>
/// Lets those in the guilds live whom nobody plays, a little each time that a player's game asks for news: his own guild, those that he
/// waits for, and a few others in turn. What they do is up to the features, each of which adds a habit in its constructor:
/// <code>
/// life.Add(span =>
/// {
///     // About three times a day somebody writes, but no more than five times after a long absence.
///     for (var left = span.Times(perDay: 3, atMost: 5); left > 0; left--)
///         if (span.Somebody(GuildDeed.Post) is { } writer) Post(span.Guild, writer, "Good morning!");
/// });
/// </code>
/// </summary>
internal sealed class GuildLife(ServerOptions options) : IFeature
{
    private const int Others = 2;

    /// <summary>Nobody lives through more than this at once.</summary>
    private static readonly TimeSpan Longest = TimeSpan.FromHours(12);

    private readonly List<Action<GuildSpan>> habits = [];

    public void Add(Action<GuildSpan> habit) => habits.Add(habit);

    public void GoOn(Player player)
    {
        if (!options.Neighbours) return;
        var (membership, listings) = (player.Read<Membership>(), player.Documents.ListingsOf<Guild>());
        var others = Enumerable.Range(0, Others).Select(_ => listings.Draw(options.Luck));
        foreach (var id in others.Append(membership.GuildId).Concat(membership.Awaited).OfType<string>().Distinct().ToList())
            if (Guilds.Find(player.Documents, id) is { } guild) GoOn(player.Documents, guild, player.Now);
    }

    private void GoOn(Documents documents, Guild guild, DateTimeOffset now)
    {
        var passed = now - guild.LivedUntil;
        if (passed <= TimeSpan.Zero) return;
        var span = new GuildSpan(documents, guild, now, passed < Longest ? passed : Longest, options.Luck);
        guild.LivedUntil = now;
        foreach (var habit in habits) habit(span);
    }
}
