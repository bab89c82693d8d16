/*
 * Plays through a cashback, a calendar and an event shop on a test server, moving its clock to the
 * days in question. Prepare gives the player level 20 and a known number of diamonds, so that
 * later balances show exactly what was paid. Refusals come in two forms: Refuses expects a command
 * without success, while purchases are judged by a result other than 0.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;

namespace Halvorn.Tests.Server.Events;

/// <summary>The server lets nobody join what is not on, or be paid twice.</summary>
public sealed class EventCommandTests : TestServer
{
    private const string Cashback = "19_03_cb_ice", Calendar = "19_05_cal_may", Hunt = "19_04_se_spring";

    [Fact]
    public async Task A_cashback_is_joined_once_and_paid_once_at_its_end()
    {
        var client = await Play();
        // The new player is refused here, and the same command is accepted once Prepare has run.
        await Refuses(client, "activateEvent", new { event_id = Cashback });
        await Prepare(client, diamonds: 0);
        foreach (var other in (string[])[Calendar, "guild_event_xp", "unheard_of"]) await Refuses(client, "activateEvent", new { event_id = other });
        await client.Do("activateEvent", new { event_id = Cashback });
        // The count is set after joining; the 31 bring the 5 diamonds checked at the end.
        await Change(client, player => player.Get<Fennic.Server.Features.Statistics.PlayerStatistics>()["cashback_premium_count"] = 31);
        await Refuses(client, "activateEvent", new { event_id = Cashback });
        await Refuses(client, "deactivateEvent", new { event_id = Cashback });

        // However late he comes back
        Time.Advance(TimeSpan.FromDays(40).TotalSeconds);
        // The event stays active for this player until deactivateEvent is called, even after its
        // time has passed, so the reward is not lost.
        Assert.True((bool)(await client.User())["events"]![0]!["active"]!);
        await client.Do("deactivateEvent", new { event_id = Cashback });
        await Refuses(client, "deactivateEvent", new { event_id = Cashback });
        // Prepare left 0 diamonds, so 5 proves a single payment despite the second attempt.
        Assert.Equal(5, (int)(await client.User())["balance"]!["premium"]!);
    }

    [Fact]
    public async Task A_door_opens_on_its_day_or_later_for_diamonds_and_never_twice()
    {
        var client = await Play();
        await Prepare(client, diamonds: 5);
        Time.Advance((new DateTimeOffset(2026, 5, 21, 12, 0, 0, TimeSpan.Zero) - Time.GetUtcNow()).TotalSeconds);
        // The calendar is running, but its doors stay shut until the player has joined.
        await Refuses(client, "redeemCalendarEventReward", Door(2));
        await client.Do("activateEvent", new { event_id = Calendar });
        // On 21 May door 2 is the one of the day. Door 1 has passed, door 3 is still to come and
        // 99 does not exist.
        foreach (var day in (int[])[1, 3, 99]) await Refuses(client, "redeemCalendarEventReward", Door(day));
        await client.Do("redeemCalendarEventReward", Door(2));
        await Refuses(client, "redeemCalendarEventReward", Door(2));

        var price = new { type = "balance", price = 2, currency = "premium" };
        var paid = new { event_id = Calendar, day = 1, action_params = new { }, price_payed = price };
        Assert.Equal(0, (int)(await client.Do("buyCalendarEventReward", paid))!["result"]!);
        // The wallet is filled again so that the second purchase cannot fail for lack of diamonds,
        // which leaves the opened door as the reason.
        await Change(client, player => player.Get<Wallet>()[Currency.Premium] = 5);
        var refused = (await client.Do("buyCalendarEventReward", paid))!;
        Assert.NotEqual(0, (int)refused["result"]!);
        // The words of the log are not for players.
        Assert.Null(refused["exception"]);
        // The days are listed in the order in which they were opened, not sorted.
        Assert.Equal([2, 1], (await client.User())["event_calendar_days"]!.AsArray().Select(day => (int)day!));
    }

    [Fact]
    public async Task Rewards_of_an_event_have_their_price_and_their_limit()
    {
        var client = await Play();
        await Prepare(client, diamonds: 0);
        Time.Advance((new DateTimeOffset(2026, 4, 2, 12, 0, 0, TimeSpan.Zero) - Time.GetUtcNow()).TotalSeconds);
        await client.Do("activateEvent", new { event_id = Hunt });
        // Without event currency the right price is refused. Later, with 2000 at hand, a price of
        // 1 is refused too, so the price named by the client must match.
        Assert.NotEqual(0, await Buy(300));
        await Change(client, player => player.Get<Wallet>()[Currency.Event] = 2000);
        Assert.NotEqual(0, await Buy(1));
        Assert.Equal(0, await Buy(300));
        Assert.Equal(0, await Buy(300));
        // 1400 are left and would cover the price, so it is the limit of two that stops this
        // purchase.
        Assert.NotEqual(0, await Buy(300));
        Assert.Equal((1400, 10), ((int)(await client.User())["balance"]!["event"]!, (int)(await client.User())["balance"]!["premium"]!));

        async Task<int> Buy(int price) => (int)(await client.Do("buyItem", new
        {
            id = "event_reward_spring_6", amount = 1, shop_type = "event", action_params = new object[] { new { } },
            price_payed = new { type = "balance", price, currency = "event" },
        }))!["result"]!;
    }

    private static object Door(int day) => new { event_id = Calendar, day, action_params = new { } };

    private Task Prepare(TestClient client, int diamonds) => Change(client, player =>
    {
        player.Get<Experience>().Level = 20;
        return player.Get<Wallet>()[Currency.Premium] = diamonds;
    });

    /// <summary>
    /// Single also makes sure that one command gets exactly one answer. The command and its keys
    /// become the failure message, which tells apart the refusals made in a loop.
    /// </summary>
    private static async Task Refuses(TestClient client, string command, object keys) =>
        Assert.False((bool)(await client.Execute(client.Command(command, keys))).Single()["success"]!, $"{command} {keys}");
}
