/*
 * Registers Talk with GuildLife, to put texts and stickers on guild boards in the name of members.
 * For each span, Talk decides how many entries there are and at what times, then calls Write from
 * the earliest to the latest. Write chooses the author and the words by what already hangs on the
 * board, so an entry can answer one written just before it in the same span.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Board;

/// <summary>Lets those members of guilds write whom nobody plays: what stands in the table "guild_talk", in the language of their guild.</summary>
internal sealed class BoardTalk : IFeature
{
    private const double TextsPerDay = 5;
    private const int MostAtOnce = 4, FirstTexts = 7;

    /// <summary>For a board on which nobody has written yet: what came before.</summary>
    private static readonly TimeSpan Past = TimeSpan.FromDays(2);

    private readonly GuildTemplates templates;
    private readonly ILookup<string, Row> rows;

    public BoardTalk(Tables tables, GuildTemplates templates, GuildLife life)
    {
        (this.templates, rows) = (templates, tables.Read<Row>("guild_talk").ToLookup(row => row.Occasion));
        life.Add(Talk);
    }

    private void Talk(GuildSpan span)
    {
        // Write relies on this check when it takes its author as not null.
        if (span.Somebody(GuildDeed.Post) is null) return;
        var board = span.Get<MessageBoard>();
        // Entries without a message come from the server and don't break the silence; an empty
        // board is silent too.
        var silent = span.Guild.Lead is { LivesByHimself: true } && board.Entries.TrueForAll(entry => entry.Message is null);
        var times = silent ? FirstTexts : span.Times(TextsPerDay, MostAtOnce);
        if (times == 0) return;
        var passed = silent ? Past : span.Passed;
        // A share of 0.25 over two days gives a time one and a half days ago. The order lets each
        // text see the earlier ones.
        foreach (var share in Enumerable.Range(0, times).Select(_ => span.Luck.NextDouble()).Order())
            Write(span, board, span.Now - (1 - share) * passed);
        span.Guild.Touch(GuildArea.Notifications, span.Now);
    }

    /// <summary>Newcomers are greeted, and nobody repeats what still hangs there.</summary>
    private void Write(GuildSpan span, MessageBoard board, DateTimeOffset time)
    {
        var author = span.Somebody(GuildDeed.Post)!;
        // Finds the latest entry up to that time, because Put keeps the entries sorted by Created.
        var before = board.Entries.FindLast(entry => entry.Created <= time);
        var greets = before?.Type is GuildNotificationType.MemberJoined && before.Author.UserId != author.UserId;
        // Texts are compared after the name is filled in, so one greeting can serve two newcomers
        // with different names.
        var texts = rows[greets ? "welcome" : "talk"].Select(row => span.Guild.LanguageCode == "DE" ? row.De : row.En)
            .Select(text => text.Replace("[name]", before?.Author.UserName))
            .Where(text => !board.Entries.Exists(entry => entry.Message == text)).ToList();
        var stickers = templates.StickersIn(span.Guild.UnlockedStickers).ToList();
        // Stickers take one turn in four, but replace a greeting only when no unused text is left.
        if (texts.Count == 0 || !greets && span.Luck.Next(4) == 0)
            board.Put(time, GuildNotificationType.UserSticker, author, stickers[span.Luck.Next(stickers.Count)]);
        else board.Put(time, GuildNotificationType.UserMessage, author, texts[span.Luck.Next(texts.Count)]);
    }

    private sealed record Row(string Occasion, string En, string De);
}
