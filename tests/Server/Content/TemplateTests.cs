/*
 * Checks the game's content as a client receives it, by asking a running test server for templates
 * and texts and comparing the two. Most tests connect, fetch one or more template sets and look
 * for gaps: a missing text, a wrong level, a task that nothing starts. The event test moves the
 * server's clock before it connects, because the dates in the answer depend on the current day.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Tests.Server.Content;

public sealed class TemplateTests : TestServer
{
    /// <summary>What the game asks for when it starts.</summary>
    private static readonly string[] Sets =
    [
        "user/getLevels", "user/getTips", "user/getTreasureChestTemplates", "user/getCalendarRewardTemplates",
        "user/getLoginRewardTemplates", "util/getGameConstantsTable", "util/getPushNotificationConfig", "park/getTemplates",
        "park/getGamePrototypes", "park/getEmployeeTeams", "park/getPopularityTemplates", "products/getProducts",
        "products/getProductCollections", "Payment/getBuyOptions", "Payment/getPaymentPrototypes", "payment/getSpecialOffersConfig",
        "promo/getPromoRewards", "friends/getRecruitRewardTemplates", "tasks/getTaskData", "triggers/getTriggers",
        "dialogues/getDialogues", "events/getEventTemplates", "achievements/getAchievements", "booster/getBoosterTemplates",
        "npcs/getNpcTemplates", "guild/getGuildTemplates", "terrain/getTerrain", "shellGame/getShellGameConfig",
        "SeasonPass/getSeasonPassConfig", "premiumAccount/getPremiumAccountTemplates",
    ];

    [Fact]
    public async Task Every_template_set_comes_in_one_call()
    {
        var requests = Sets.Select(set => set.Split('/')).Select(set => new { service = set[0], method = set[1] }).ToArray();
        // The cast keeps the array together as one argument; without it, array covariance would
        // let a params parameter take each request as an argument of its own.
        var answers = (await Connect().Call("templates", "getTemplates", (object)requests))!.AsArray();
        Assert.Equal(Sets.Length, answers.Count);
        // An answer may be a list or an object. An object is judged by its member values, so an
        // empty one fails just as an empty list does.
        Assert.All(answers, answer => Assert.NotEmpty(answer is JsonArray list ? list : answer!.AsObject().Select(member => member.Value)));
        // Looking the answer up by the position of its set works because answers come back in the
        // order of the requests.
        Assert.Equal("15", (string)answers[Array.IndexOf(Sets, "util/getGameConstantsTable")]!["batch_timer_delay"]!);
    }

    [Fact]
    public async Task Everything_that_is_said_has_its_words()
    {
        var client = Connect();
        var texts = await client.Texts("de");
        // Text keys count lines from 1, so a dialogue with two texts needs the keys ending in
        // _1_text and _2_text after its id.
        foreach (var dialogue in (await client.Templates("dialogues", "getDialogues"))["dialogues"]!.AsArray())
        for (var line = 1; line <= dialogue!["texts"]!.AsArray().Count; line++)
            Assert.Contains($"{dialogue["_id"]}_{line}_text", texts);
        foreach (var task in (await client.Templates("tasks", "getTaskData"))["templates"]!.AsArray())
            Assert.Contains($"task_{task!["_id"]}_description", texts);
        foreach (var tip in (await client.Templates("user", "getTips")).AsArray())
            Assert.Contains($"{tip!["steps"]![0]!["step_id"]}_title", texts);
        // A brace left in a text would mean a placeholder that was not filled in.
        Assert.DoesNotContain(texts.Values, text => text.Contains('{'));
    }

    /// <summary>
    /// The fault is spliced in as further alternatives of one pattern. "50 %" fails in English and
    /// "50%" in German; English also rejects the curly quotes, German the straight ones. Three dots
    /// straight after a word and a times sign after [amount] fail in both. Texts with a closing tag
    /// are skipped, since the quotes in their markup would count as faults.
    /// </summary>
    [Theory]
    [InlineData("en", """\s%|[“”„’]""")]
    [InlineData("de", """[^\s]%|["']""")]
    public async Task Signs_are_set_as_the_language_wants_them(string language, string fault)
    {
        var texts = await Connect().Texts(language);
        Assert.DoesNotContain(
            texts, text => !text.Value.Contains("</") && Regex.IsMatch(text.Value, $@"{fault}|\w\.\.\.|\[amount\] ?×|\[amount\] x"));
    }

    /// <summary>
    /// Cutting the ending off a text's key leaves the feature's name, which leads to the first task
    /// row that unlocks it, on acceptance or as a reward. The text must end in that row's level and
    /// a full stop. A feature that no row unlocks makes First throw.
    /// </summary>
    [Fact]
    public async Task What_is_locked_names_the_level_of_the_task_that_opens_it()
    {
        const string ending = "_feature_button_locked_tt_text";
        var client = Connect();
        var rows = Feature<TaskTemplates>().Rows;
        var told = (await client.Texts("en")).Where(text => text.Key.EndsWith(ending) && text.Value.Contains(" level ")).ToList();
        // Assert.All passes on an empty list, so this keeps the test from succeeding when no text
        // matches.
        Assert.NotEmpty(told);
        Assert.All(told, text => Assert.EndsWith($" level {LevelOf(text.Key[..^ending.Length])}.", text.Value));

        int LevelOf(string feature) => rows.First(row => row.AcceptActions.Concat(row.Rewards)
            .Any(action => action.Type == "UnlockFeatureAction" && action.Text("feature") == feature)).Level;
    }

    [Fact]
    public async Task The_first_task_begins_a_chain_that_reaches_every_other()
    {
        var client = Connect();
        var triggers = (await client.Templates("triggers", "getTriggers")).AsArray();
        var tasks = (await client.Templates("tasks", "getTaskData"))["templates"]!.AsArray()
            .Where(task => (string)task!["task_type"]! is "task" or "zazlevel").Select(task => (string)task!["_id"]!).ToHashSet();
        var begun = new HashSet<string>();
        // Repeats until a whole pass adds no task, as a trigger may depend on one that stands
        // later in the list. Starting at -1 differs from the empty set's count of 0 and so lets
        // the first pass run.
        for (var before = -1; before != begun.Count;)
        {
            before = begun.Count;
            foreach (var trigger in triggers)
            {
                // Conditions of other types are ignored. A trigger without a finished-task
                // condition therefore fires in the first pass, because All is true for an empty
                // sequence, and that is where the chain begins.
                var earlier = trigger!["conditions"]!.AsArray().Where(condition => (string)condition!["type"]! == "TaskFinishedCondition");
                if (!earlier.All(condition => begun.Contains((string)condition!["task_template_id"]!))) continue;
                begun.UnionWith(trigger["actions"]!.AsArray().Where(action => action!["task_template_id"] is not null)
                    .Select(action => (string)action!["task_template_id"]!));
            }
        }
        Assert.Empty(tasks.Except(begun));
    }

    /// <summary>
    /// An event that is still running keeps this year's start, as on 2 March; a week later the same
    /// event already shows 2027. On 2 January 2027 the winter event points to the coming December,
    /// not the past one.
    /// </summary>
    [Theory]
    [InlineData("2026-03-02", "19_03_cb_ice", "2026-03-01")]
    [InlineData("2026-03-09", "19_03_cb_ice", "2027-03-01")]
    [InlineData("2027-01-02", "19_12_se_winter", "2027-12-10")]
    public async Task Events_return_each_year(string today, string id, string start)
    {
        // Advance takes a distance and not a date, so the target is turned into seconds from the
        // server's present time.
        Time.Advance((DateTimeOffset.Parse($"{today}T12:00:00Z") - Time.GetUtcNow()).TotalSeconds);
        var events = (await Connect().Templates("events", "getEventTemplates")).AsArray();
        var found = events.Single(template => (string)template!["_id"]! == id)!;
        Assert.Equal(DateTimeOffset.Parse($"{start}T00:00:00Z").ToUnixTimeSeconds(), (long)found["start_date"]!);
        Assert.True((long)found["remove_date"]! >= (long)found["end_date"]!);
    }
}
