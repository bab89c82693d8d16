/*
 * Plays guilds from founding to leaving and checks what members, former members and strangers are
 * allowed, told or refused. Most steps go in as calls a game would send, while Change reaches into
 * the server to set a wallet or a level, or to put a player into a guild through Join, without
 * letter or payment. Founding and Refusal build a founding and read why it was turned down, and
 * News fetches what a game hears of its guild. Seeded gives the ids of guilds that are there
 * without a test founding them.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Events;
using Halvorn.Fennic.Server.Features.News;
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Levels;

namespace Halvorn.Tests.Server.Guilds;

/// <summary>A guild belongs to all its members, and each may do there what his role allows.</summary>
public sealed class GuildTests : TestServer
{
    private const string Event = "guild_event_xp";

    /// <summary>
    /// The refusals come first, so that the wallet can show they cost nothing: 100 stays 100 until
    /// the founding takes 60, and the refused second guild leaves the remaining 40 alone.
    /// </summary>
    [Fact]
    public async Task A_guild_is_paid_for_once_and_named_once()
    {
        var client = await Play();
        await Change(client, player => player.Get<Wallet>()[Currency.Premium] = 100);
        Assert.Equal("unfit_text", await Refusal(client, "x"));
        // Nothing has been founded here yet, so this name must belong to a guild that the server
        // brings along.
        Assert.Equal("name_taken", await Refusal(client, "the big EARS"));
        Assert.Equal(100, (int)(await client.User())["balance"]!["premium"]!);

        Assert.Null(await client.Call("guild", "getGuild"));
        var founded = (await client.Do("createGuild", Founding("Käfer & Co")))!["data"]!;
        Assert.Equal("in_guild", await Refusal(client, "Another one"));
        Assert.Equal(40, (int)(await client.User())["balance"]!["premium"]!);

        // From here on all is read from a restarted server by a new client, so the guild, its lead
        // and its history must have outlived the restart.
        await Restart();
        client = await Play();
        var guild = (await client.Call("guild", "getGuild"))!;
        Assert.Equal(("Käfer & Co", "EN", 10), ((string)guild["name"]!, (string)guild["language_code"]!, (int)guild["max_members"]!));
        var lead = Assert.Single(guild["guild_members"]!.AsArray())!;
        Assert.Equal(((string)founded["member_id"]!, "lead"), ((string)lead["_id"]!, (string)lead["role"]!));
        Assert.Equal((string)founded["guild_id"]!, (string)(await News(client))!["current_guild_id"]!);

        // The history is asked for up to a given moment, and the clock moves on first so that the
        // founding lies before it.
        Time.Advance(2);
        var now = Time.GetUtcNow().ToUnixTimeMilliseconds();
        var history = (await client.Call("guild", "getGuildHistory", (string)founded["guild_id"]!, null, now, 15))!["logs"]!.AsArray();
        Assert.Equal("guild_created", (string)Assert.Single(history)!["type"]!);
    }

    [Fact]
    public async Task Guilds_are_found_by_name_language_and_room_and_each_has_one_rank()
    {
        var client = await Play();
        // Part of a name is enough, and its case doesn't matter. Found joins names with commas, so
        // one bare name also proves a single hit, and an empty text means no hit.
        Assert.Equal("Nachtschicht", await Found("SCHICHT", "DE", full: true, closed: true));
        Assert.Equal("", await Found("schicht", "EN", full: true, closed: true));
        Assert.Equal("", await Found("schicht", "", full: false, closed: true));
        Assert.StartsWith("Soft Claws", await Found("", "EN", full: true, closed: true));

        var ranks = new List<(int, string)>();
        // The pages begin at 1, 16, 31 and 46. With 40 guilds the third holds ten, and the last
        // lies past the end and must come back as an empty list, since null would break AsArray.
        for (var first = 1; first < 50; first += 15)
            ranks.AddRange((await client.Call("guild", "getGlobalGuildRankingPage", first, 15))!.AsArray()
                .Select(guild => ((int)guild!["rank"]!, (string)guild["name"]!)));
        Assert.Equal(Enumerable.Range(1, 40), ranks.Select(rank => rank.Item1));
        // Ranks without a gap could still show one guild twice, so the names are counted too.
        Assert.Equal(40, ranks.DistinctBy(rank => rank.Item2).Count());

        async Task<string> Found(string name, string language, bool full, bool closed) => string.Join(
            ", ", (await client.Call("guild", "getGuildSuggestionsAdvanced", name, language, -1, 0, full, closed, 0, 5))!.AsArray()
                .Select(guild => (string)guild!["name"]!));
    }

    [Fact]
    public async Task Who_leaves_hands_over_his_lead_and_his_game_hears_of_it()
    {
        var (first, second) = (await Play("first"), await Play("second"));
        await Change(first, player => player.Get<Wallet>()[Currency.Premium] = 100);
        var id = (string)(await first.Do("createGuild", Founding("Two of us")))!["data"]!["guild_id"]!;
        Assert.Null(await News(second));
        await Change(second, player => Join(player, id));
        Assert.NotNull(await News(second));
        // A plain member is refused here, which gives the same call after the lead's going its
        // meaning.
        Assert.Equal("insufficient_permissions", (string)(await second.Call("guild", "setDescriptionAndLanguage", "Mine!", "EN"))!);

        // Deleting the account counts as leaving. Nobody names a successor, yet the remaining
        // member may now do what he was refused before, so the lead's rights have passed to him.
        await first.Call("user", "deleteUser", "first");
        Assert.Equal("success", (string)(await second.Call("guild", "setDescriptionAndLanguage", "Mine!", "EN"))!);
        Assert.Equal("Mine!", (string)(await second.Call("guild", "getGuildInfo", id))!["desc"]!);
    }

    [Fact]
    public async Task Who_leaves_hears_no_more_what_the_guild_has_just_reached()
    {
        var client = await Play();
        await Change(client, player => Join(player, Seeded("guild_first")));
        // Both steps run within one Change, so the notice of what the guild has reached is still
        // unread when its player leaves. The same list is counted before and after, and Leave has
        // to empty it in place: 1, then 0.
        Assert.Equal((1, 0), await Change(client, player =>
        {
            var (guilds, unread) = (Feature<Fennic.Server.Features.Guilds.Guilds>(), player.Get<Notices>().Unread);
            guilds.GrantXp(player.Documents, Fennic.Server.Features.Guilds.Guilds.Of(player)!, 1000, player.Now);
            var before = unread.Count;
            guilds.Leave(player);
            return (before, unread.Count);
        }));
    }

    [Fact]
    public async Task Whatever_becomes_of_a_guild_the_games_of_all_members_fetch_it_again()
    {
        var client = await Play();
        await Change(client, player => player.Get<Experience>().Level = 20);
        // He is made lead at once, because a plain member may not change the description. The ids
        // below can be asked for only after this, as getGuild answers null to a player without a
        // guild.
        await Change(client, player => Join(player, Seeded("guild_first")).Role = GuildMemberRole.Lead);
        var id = (string)(await client.Call("guild", "getGuild"))!["_id"]!;
        var contest = (string)(await client.Call("guild", "getAllActiveContests"))!.AsArray()[0]!["_id"]!;
        // The changes are kept as functions, so that each runs inside the loop, between two looks
        // at the news, and not while the list is built.
        foreach (var change in (Func<Task>[])
            [
                () => client.Call("guild", "setDescriptionAndLanguage", "Come in!", "EN"),
                () => client.Call("guild", "setSearching", id, false),
                () => client.Call("guild", "participateInContest", contest),
                () => Change(client, player =>
                {
                    Feature<GuildActions>().IncreaseMaxMembers(player, 2);
                    return true;
                }),
            ])
        {
            // Time passing and asking for news must not alter the stamp, or games would fetch the
            // guild for nothing. The clock moves before the change, so that a stamp taken from it
            // can't equal the old one by chance.
            var before = await Heard();
            Time.Advance(5);
            Assert.Equal(before, await Heard());
            await change();
            Assert.NotEqual(before, await Heard());
        }

        // Made into text, the stamps compare by value; two JSON nodes from different answers would
        // differ even with equal content.
        async Task<string> Heard() => $"{(await News(client))!["last_member_update"]}";
    }

    [Fact]
    public async Task An_event_of_the_guild_is_there_for_its_members_only()
    {
        var client = await Play();
        await Change(client, player => player.Get<Experience>().Level = 20);
        // Without a guild the event is refused. Execute is used because the answer's success flag
        // is what counts here.
        Assert.False((bool)(await client.Execute(client.Command("activateEvent", new { event_id = Event }))).Single()["success"]!);
        await Change(client, player => Join(player, Seeded("guild_first")));
        await Change(client, player =>
        {
            Feature<GuildEvents>().StartGuildEvent(player, Event);
            return true;
        });
        Assert.Equal(Event, (string)(await client.Call("guild", "getCurrentGuildEvent"))!["event_template_id"]!);
        // He is thrown out, and his game joins it before it hears of that.
        await Leave();
        // The event is still accepted from a player who has just left, so that a game which hasn't
        // heard of it yet doesn't run into an error.
        await client.Do("activateEvent", new { event_id = Event });
        await client.Do("deactivateEvent", new { event_id = Event });

        await Change(client, player => Join(player, Seeded("guild_first")));
        await client.Do("activateEvent", new { event_id = Event });
        await Leave();
        Assert.Null(await client.Call("guild", "getCurrentGuildEvent"));
        await client.Do("deactivateEvent", new { event_id = Event });
        // That indulgence ends: after another 180 on the clock, the same command is refused as it
        // was at the start.
        Time.Advance(180);
        Assert.False((bool)(await client.Execute(client.Command("activateEvent", new { event_id = Event }))).Single()["success"]!);

        Task Leave() => Change(client, player =>
        {
            Feature<Fennic.Server.Features.Guilds.Guilds>().Leave(player);
            return true;
        });
    }

    [Fact]
    public async Task People_from_town_have_a_park_as_soon_as_somebody_comes_to_see_them()
    {
        var client = await Play();
        var guild = (await client.Call("guild", "getGlobalGuildRankingPage", 1, 1))!.AsArray().Single()!;
        // He has to join first, because getGuild shows a player his own guild and its members.
        await Change(client, player => Join(player, player.Documents.Find<Guild>((string)guild["_id"]!)!.Id));
        foreach (var member in (await client.Call("guild", "getGuild"))!["guild_members"]!.AsArray().TakeLast(3))
            Assert.NotEmpty((await client.Call("park", "getForeignParkOfUser", (string)member!["user_id"]!))!["park"]!["enclosures"]!.AsArray());
    }

    [Fact]
    public async Task Every_reason_to_say_no_is_worded_for_every_popup()
    {
        // The reasons are read from the constants by reflection, so a new one is covered without
        // touching this test. A public field that is no constant would make GetRawConstantValue
        // throw.
        var reasons = typeof(GuildAnswer).GetFields().Select(field => (string)field.GetRawConstantValue()!).Except([GuildAnswer.Success]);
        var client = await Play();
        foreach (var language in (string[])["en", "de"])
        {
            var texts = await client.Texts(language);
            // Each popup is a pattern whose star gives way to the reason: "popup_*" with
            // "in_guild" would need the text "popup_in_guild". Whatever is left after taking away
            // the known keys is missing, and a failure lists it.
            Assert.Empty(GuildAnswerTexts.Popups.SelectMany(popup => reasons.Select(reason => popup.Replace("*", reason))).Except(texts.Keys));
        }
    }

    /// <summary>
    /// The id is worked out from the name and not looked up, for guild_first from "guild
    /// guild_first". It fits only while the server makes its ids from the same text.
    /// </summary>
    private static string Seeded(string name) => ObjectId.Of($"guild {name}");

    /// <summary>
    /// Needs the player that Change hands out. It returns the new member, so that a test can change
    /// his role in the same step.
    /// </summary>
    private GuildMember Join(Player player, string guild) => Feature<Fennic.Server.Features.Guilds.Guilds>()
        .Join(player.Documents, player.Documents.Find<Guild>(guild)!, GuildPeople.Member(player), player.Now);

    /// <summary>
    /// The price is stated by the client, so a test must first put at least 60 premium into the
    /// wallet.
    /// </summary>
    private static object Founding(string name) => new
    {
        guild_name = name, language_code = "EN", currency = "premium", price_payed = new { type = "balance", price = 60, currency = "premium" },
    };

    /// <summary>
    /// Insists that the founding failed before it reads the reason, so a guild founded by mistake
    /// shows up here.
    /// </summary>
    private static async Task<string> Refusal(TestClient client, string name)
    {
        var result = (await client.Execute(client.Command("createGuild", Founding(name)))).Single();
        Assert.False((bool)result["success"]!);
        return (string)result["data"]!["reason"]!;
    }

    /// <summary>
    /// News travels with the answer to an ordinary park update, and is null for a player who is in
    /// no guild.
    /// </summary>
    private static async Task<JsonNode?> News(TestClient client) => (await client.Do("updateParkSimulation"))!["guild_news"];
}
