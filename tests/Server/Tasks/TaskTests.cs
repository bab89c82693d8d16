/*
 * Plays tasks through the commands a client would send, and sets up what can't be reached quickly
 * by changing the player directly with Change. The theory runs short scripts of steps against a
 * task with a known id, which Try addresses; the other tests look at which daily tasks Dealt
 * brings and at what the user's data shows after a login. Time moves only through Time.Advance, in
 * seconds, so the order of advancing, logging in and asking is part of each case.
 */
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Tests.Server.Tasks;

public sealed class TaskTests : TestServer
{
    /// <summary>It asks for three watered plants, whenever that was done.</summary>
    private const string Story = "quest_18_water";

    /// <summary>
    /// Given to the task by the test itself, so that Try and the gardener test can name it without
    /// looking it up.
    /// </summary>
    private const string Id = "0123456789abcdef01234567";

    /// <summary>
    /// The pairs differ in one thing at a time. Watering before acceptance counts for the story
    /// task, paving before it does not for the gates. A challenge's time runs from acceptance:
    /// wait2 before it doesn't help, and the sweep can't be failed after 5 hours but can after 8.
    /// Time has to be bought before the challenge runs out, at the right price, and then 8 hours
    /// are no longer enough to fail the rush hour.
    /// </summary>
    [Theory]
    [InlineData(Story, "accept water3 redeem", true)]
    [InlineData(Story, "accept water3 redeem redeem", false)]
    [InlineData(Story, "accept water2 redeem", false)]
    [InlineData(Story, "water3 redeem", false)]
    [InlineData(Story, "water3 accept redeem", true)]
    [InlineData("quest_04_gates", "accept pave3 redeem", true)]
    [InlineData("quest_04_gates", "pave3 accept redeem", false)]
    [InlineData(Story, "accept accept", false)]
    [InlineData(Story, "decline", false)]
    [InlineData(Story, "accept fail", false)]
    [InlineData(Story, "accept buy3", false)]
    [InlineData("challenge_rush_hour", "accept fail", false)]
    [InlineData("challenge_rush_hour", "accept wait1 fail", true)]
    [InlineData("challenge_rush_hour", "wait2 accept fail", false)]
    [InlineData("challenge_clean_sweep", "wait4 accept wait5 fail", false)]
    [InlineData("challenge_clean_sweep", "wait4 accept wait8 fail", true)]
    [InlineData("challenge_rush_hour", "accept buy1", false)]
    [InlineData("challenge_rush_hour", "accept buy3 wait8 fail", false)]
    [InlineData("challenge_rush_hour", "accept wait2 buy3", false)]
    public async Task The_last_step_is_allowed_only_if_it_was_earned(string template, string steps, bool allowed)
    {
        var client = await Play();
        await Change(client, player => Feature<TaskBook>().Give(player, Feature<TaskTemplates>()[template], Id));
        var results = new List<bool>();
        foreach (var step in steps.Split(' '))
        {
            // The last character is the amount, so water3 gives 3. A step without a digit gives a
            // meaningless number (accept ends in t, which gives 68), but Try uses it only for buy
            // steps.
            var amount = step[^1] - '0';
            if (step.StartsWith("water")) await Change(client, player => player.Get<PlayerStatistics>()["plants_watered"] += amount);
            else if (step.StartsWith("pave")) await Change(client, player => player.Get<PlayerStatistics>()["ground_built"] += amount);
            else if (step.StartsWith("wait"))
            {
                Time.Advance(amount * 3600);
                await client.Login();
                await client.User();
            }
            else results.Add(await Try(client, step, amount));
        }
        // Only commands leave a result. Those before the last must have succeeded, so a script
        // can't pass because an earlier step was refused: "accept water3 redeem redeem" expects
        // true, true, false.
        Assert.Equal([.. results.Skip(1).Select(_ => true), allowed], results);
    }

    [Fact]
    public async Task Daily_tasks_come_three_a_day_then_one_for_each_that_is_gone_and_only_those_that_were_accepted_stay_longer()
    {
        var client = await Play();
        await Change(client, player => player.Get<Experience>().Level = 10);
        Assert.Empty(await Dealt(client));

        // Level 10 alone brought nothing; this finished task is what opens the daily ones.
        await Change(client, player => player.Get<FinishedTasks>().Redeemed.Add("quest_20_ice"));
        var first = await Dealt(client);
        Assert.Equal(3, first.DistinctBy(task => (string?)task["daily_task_template_id"]).Count());
        await client.Do("declineTask", new { task_instance_id = (string?)first[0]["_id"] });
        // The replacement doesn't come at once. After 301 seconds there is exactly one, and
        // another 301 bring no more, as only one task was declined.
        Assert.Empty(await Dealt(client));
        Time.Advance(301);
        Assert.Single(await Dealt(client));
        Time.Advance(301);
        Assert.Empty(await Dealt(client));

        var accepted = (string?)first[1]["_id"];
        await client.Do("acceptTask", new { task_instance_id = accepted, action_params = new object[] { } });
        for (var day = 0; day < 2; day++)
        {
            Time.Advance(24 * 3600);
            await client.Login();
            // Looked at before Dealt is called, since that call hands out the new day's tasks. On
            // the second day this also shows that the three of the first day are gone, and that
            // the accepted one doesn't take one of the three places.
            Assert.Equal(accepted, (string?)Assert.Single((await client.User())["tasks"]!.AsArray())!["_id"]);
            Assert.Equal(3, (await Dealt(client)).Count);
        }
    }

    [Fact]
    public async Task Nobody_is_asked_today_for_answers_that_count_only_tomorrow()
    {
        var client = await Play();
        await Change(client, player => player.Get<Experience>().Level = 23);
        await Change(client, player => player.Get<FinishedTasks>().Redeemed.Add("quest_56_season"));
        // Two answers stamped with the present moment use up today, so the quiz is held back until
        // the clock has moved on by a day.
        await Change(client, player => player.Get<Season>().Answers = [player.Now, player.Now]);
        Assert.Empty(await Dealt(client));
        Time.Advance(24 * 3600);
        await client.Login();
        Assert.Equal("daily_quiz", (string?)Assert.Single(await Dealt(client))["daily_task_template_id"]);
    }

    [Fact]
    public async Task Nobody_is_asked_to_plant_what_he_may_buy_no_more_of()
    {
        const string challenge = "challenge_gardener";
        var client = await Play();
        await Change(client, player => player.Get<Experience>().Level = 13);
        await Change(client, player => player.Get<FinishedTasks>().Redeemed.Add("quest_18_water"));
        await Change(client, player => Feature<TaskBook>().Give(player, Feature<TaskTemplates>()[challenge], Id));
        Assert.Equal((true, false), await Asked());

        // Four of the last kind are left, and the task wants five.
        string[] flowers = ["daisy", "tulip", "sunflower", "lavender", "poppy", "hydrangea"];
        // Adding 0 gives an entry to write BuyCount to without putting a flower into the
        // warehouse. At 8 bought a kind is used up, so the last one, at 4, leaves 8 - 4 = 4.
        foreach (var flower in flowers)
            await Change(client, player => player.Get<Stock>().Add($"product_deco_flower_{flower}", 0, player.Now)
                .BuyCount = flower == flowers[^1] ? 4 : 8);
        Assert.Equal((false, true), await Asked());

        // One that has stood in the park before doesn't count, but a new one in the warehouse does.
        await Change(client, player => player.Get<Stock>().Add("product_deco_flower_daisy", 1, player.Now, earnsExperience: false));
        Assert.Equal((false, true), await Asked());
        // The new daisy makes 4 + 1 = 5, just what the task wants, and the task that was held back
        // is offered again.
        await Change(client, player => player.Get<Stock>().Add("product_deco_flower_daisy", 1, player.Now));
        Assert.Equal((true, false), await Asked());

        // Logs in anew and reads both flags from the same answer. A task that is held back is
        // missing from the tasks while its trigger stands among the disputed ones.
        async Task<(bool Offered, bool Held)> Asked()
        {
            await client.Login();
            var user = await client.User();
            return (user["tasks"]!.AsArray().Any(task => (string)task!["_id"]! == Id),
                user["disputed_triggers"]!.AsArray().Any(trigger => (string)trigger! == $"trigger_{challenge}"));
        }
    }

    /// <summary>An earlier version gave it ten days, and sold more.</summary>
    [Fact]
    public async Task The_challenge_of_a_hunt_that_was_taken_up_earlier_has_no_end_of_its_own_any_more()
    {
        var client = await Play();
        await Change(client, player =>
        {
            var (book, row) = (Feature<TaskBook>(), Feature<TaskTemplates>()["event_task_winter"]);
            var task = book.Give(player, row, Id);
            book.Start(player, task);
            // Set after Start, so that nothing Start does to the task can replace the old end. The
            // login that follows has to clear it.
            return task.ExpirationTime = player.Now.AddDays(10);
        });
        await client.Login();
        Assert.Null((await client.User())["tasks"]![0]!["expiration_time"]);
    }

    /// <summary>
    /// This is no mere look: the call makes the server deal, and what it has dealt is not in the
    /// next answer. An answer without daily_tasks gives an empty list.
    /// </summary>
    private static async Task<List<JsonNode>> Dealt(TestClient client) =>
        [.. ((await client.Do("updateParkSimulation"))!["daily_tasks"]?.AsArray() ?? []).OfType<JsonNode>()];

    /// <summary>
    /// Tells whether the server allowed the step. A purchase is judged by the result code in its
    /// data, where 0 means done, and the other commands by their success flag.
    /// </summary>
    private static async Task<bool> Try(TestClient client, string step, int price)
    {
        var buys = step.StartsWith("buy");
        var command = client.Command(
            buys ? "buyChallengeTime" : step == "fail" ? "failedTask" : $"{step}Task",
            new { task_instance_id = Id, action_params = new object[] { } });
        if (buys) command["price_payed"] = new JsonObject { ["type"] = "balance", ["price"] = price, ["currency"] = "premium" };
        var result = (await client.Execute(command))[0];
        return buys ? (int)result["data"]!["result"]! == 0 : (bool)result["success"]!;
    }
}
