/*
 * Measures what cleaning the same meadow brings an hour before an event and again during it, and
 * expects half as much again. The zoo is kept between the two runs, so the second only has to make
 * the meadow dirty once more.
 */
using Halvorn.Fennic.Features.Needs.Cleaning;
using Halvorn.Fennic.Progress.Events.Experience;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Needs;

namespace Halvorn.Tests.Play.Events;

/// <summary>The player cleans a meadow before the spring cleaning, and again during it.</summary>
public sealed class ExperienceTests : PlayTest
{
    private const string Event = "19_03_me_exp_care", Home = "enclosure_grass_small";

    [Fact]
    public void Cleaning_brings_half_as_much_again()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil(Event, hours: -1);
        game.Start(player => player.Level(40).WithoutEnclosures()
            .Enclosure(Home, 28, 28, "animal_goat", "animal_goat", "animal_goat").Needing(care: 0));
        var usual = Clean();

        game.Quit();
        game.PassUntil(Event);
        game.Start(player => player.Needing(care: 0));
        game.SeeWindow(nameof(XpEventWindow));
        game.CloseWindow();
        // Multiplied before it is divided, since whole numbers round down: 5 * 3 / 2 is 7, while 3
        // / 2 * 5 would be 5.
        Assert.Equal(usual * 3 / 2, Clean());
        game.Picture("event-experience");
    }

    /// <returns>What the player has got for it, which is what the panel says.</returns>
    private long Clean()
    {
        // Popups would be in the way of the clicks.
        game.ClosePopups();
        var level = game.Service<IUserLevelProvider>().Level!;
        var before = level.Xp;
        var panel = game.OpenCare<EnclosureCareUI>(game.Thing(Home));
        game.FinishCare();
        // The panel has to promise exactly what is then added, with and without the event.
        Assert.Equal(panel.XpLabel.CurrentAmount, level.Xp - before);
        return level.Xp - before;
    }
}
