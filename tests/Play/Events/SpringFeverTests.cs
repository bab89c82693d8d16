using Halvorn.Fennic.Features.Breeding.Bonuses;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Tests.Play.Breeding;

namespace Halvorn.Tests.Play.Events;

/// <summary>Rabbits find each other more easily for some days.</summary>
public sealed class SpringFeverTests : PlayTest
{
    [Fact]
    public void The_event_leads_to_the_nursery_which_tells_of_better_chances()
    {
        game.Events = true;
        game.StartServer();
        game.PassUntil("19_02_me_love");
        game.Start(player => player.Level(9).Family(pity: 10));
        game.ClosePopups();
        game.Click("To the nursery");
        game.SeeWindow(nameof(BreedingSlotsWindow));
        game.Click("Something helps pairs just now!");
        game.Popup<BreedingBonusInfoNotification>();
        Assert.True(game.Shows("+15% chance of a baby"));
        game.Picture("event-nursery");
        game.ClosePopups();
        game.Click("Choose a pair");
        game.Click("Rabbit");
        game.Until(() => game.Shows("Choose a male and a female"), "the player is asked for a pair");
        game.Choose(Gender.Male);
        game.Choose(Gender.Female);
        game.Picture("event-pair");
        Assert.True(game.Shows("Chance: 97%"));
    }
}
