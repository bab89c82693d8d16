/*
 * Groups the rows of the table "guild" by kind and serves them two ways: as the templates that the
 * game fetches, and to server code as lookups from experience to level and from packs to sticker
 * names. One row type carries the different kinds, and the kind decides whether its Data is parsed
 * as entries or split at spaces. Guilds asks for the levels when it grants experience.
 */
using Halvorn.Fennic.Server.Features.Guilds.Donations;
using Halvorn.Fennic.Server.Features.Guilds.Emblems;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>What guilds collect for, compete in and decorate themselves with.</summary>
internal sealed class GuildTemplates(Tables tables, DonationTemplates donations, EmblemTemplates emblems) : IFeature
{
    private readonly ILookup<string, Row> rows = tables.Read<Row>("guild").ToLookup(row => row.Kind);

    [Templates("guild", "getGuildTemplates")]
    public object GetTemplates()
    {
        // A contest needs exactly one "band" row with its own id. Single throws otherwise, and
        // only when the answer is enumerated, since Select is lazy.
        return new
        {
            DonationTemplates = donations.All.Select(donation => new
            {
                _id = donation.Id, donation.MinLevel, donation.Reusable, Price = donation.Price.Amount, donation.Price.Currency, donation.Action,
            }),
            ContestTemplates = rows["contest"].Select(contest => new
            {
                _id = contest.Id, Rewards = rows["band"].Single(band => band.Id == contest.Id).Values, Variants = contest.Values,
            }),
            StickerTemplates = rows["sticker"].Select(pack => new { _id = pack.Id, Stickers = pack.Data.Split(' ') }),
            LevelTemplates = rows["level"].Select(Level),
            MemberLevelTemplates = rows["member_level"].Select(Level),
            EmblemTemplates = emblems.Packs,
        };
    }

    /// <summary>What a guild with this experience has reached.</summary>
    public int LevelAt(long xp) => LevelAt("level", xp);

    /// <summary>What a member with this experience has reached.</summary>
    public int MemberLevelAt(long xp) => LevelAt("member_level", xp);

    /// <summary>The names of all stickers in these packs.</summary>
    public IEnumerable<string> StickersIn(IEnumerable<string> packs) =>
        rows["sticker"].Where(pack => packs.Contains(pack.Id)).SelectMany(pack => pack.Data.Split(' '));

    /// <summary>
    /// Picks the highest level whose threshold is reached, whatever the order of rows: with
    /// thresholds 0, 100 and 300 for levels 1, 2 and 3, 250 gives 2. Some row must be reached, as
    /// Max throws on none.
    /// </summary>
    private int LevelAt(string kind, long xp) => rows[kind].Where(level => level.NeededXp <= xp).Max(level => level.Level);

    private static object Level(Row level) => new { _id = level.Id, level.Level, level.NeededXp };

    private sealed record Row(string Kind, string Id, int Level, string Data)
    {
        public IReadOnlyList<Entry> Values => Entry.ParseAll(Data);
        /// <summary>
        /// Looks at the first entry of Data only, so the threshold has to stand there.
        /// </summary>
        public long NeededXp => Values[0].Whole("needed_xp");
    }
}
