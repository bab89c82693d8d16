using System.Globalization;
using Xunit.Sdk;

namespace Halvorn.Tests.Play.Careless;

/// <summary>
/// Nothing that a player does without a thought breaks the game. FENNIC_CARELESS=30000 lets him do so many things at each level, and
/// FENNIC_SEED has him do others.
/// </summary>
public sealed class CarelessTests : PlayTest
{
    private const int Few = 120;

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    [InlineData(30)]
    [InlineData(45)]
    public void A_careless_player_breaks_nothing(int level) => Live(level, new CarelessPlayer(game, level switch
    {
        15 => static player => player.YoungZoo(),
        30 => static player => player.GrownZoo(),
        45 => static player => player.OldZoo(),
        _ => null,
    }));

    /// <summary>He reaches about twice as many commands in as many deeds.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(45)]
    public void Who_carries_through_what_he_begins_breaks_nothing(int level)
    {
        var whim = new Random(game.Seed + level);
        Live(level, new CarelessPlayer(game, player => player.FullZoo(whim, old: level == 45), diligent: true));
    }

    private void Live(int level, CarelessPlayer player)
    {
        var wanted = Environment.GetEnvironmentVariable("FENNIC_CARELESS");
        game.Tutorial = game.Story = game.Guidance = game.Visitors = game.AutoZoom = true;
        game.Achievements = game.DailyTasks = game.Events = game.NeighbourLife = true;
        game.NeedNotAgree("Daily tasks that have become stale go with the next start.", about: "task daily_");
        game.NeedNotAgree("The game hears of a new day within a minute.", about: "DailyBonusCollectable");
        // It only says in which order things lie in the warehouse.
        game.NeedNotAgree("After a sleep, the server dates what was done when it hears of it.", about: "LastUpdated");
        try
        {
            player.Play(wanted is null ? Few : int.Parse(wanted, CultureInfo.InvariantCulture));
        }
        catch (Exception fault)
        {
            if (game.IsOpen) game.Picture($"careless-{level}");
            throw new XunitException($"{fault.Message}\nFENNIC_SEED={game.Seed}, level {level}. {player.Tell()}", fault);
        }
        if (wanted is null) return;
        Console.WriteLine($"At level {level}: {player.Done} deeds, {player.Crashes} crashes, and");
        foreach (var (place, times) in player.Places) Console.WriteLine($"{times,6} times {place}");
    }
}
