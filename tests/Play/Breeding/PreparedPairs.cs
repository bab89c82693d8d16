using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Breeding.Pairs;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Ui.Kit.Lists;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Breeding;

/// <summary>What it takes to breed, for a test to begin with.</summary>
internal static class PreparedPairs
{
    public const string Nursery = "building_breeding", Lair = "object_lair_grass";

    /// <summary>A nursery, and a pair of rabbits with a shelter on the meadow.</summary>
    /// <param name="pity">Percentage points that may make sure of a baby, or of none.</param>
    public static PreparedPlayer Family(this PreparedPlayer player, int pity = 100) => player
        .Place(Nursery, 28, 28).Place(Lair, MeadowX + 4, MeadowY + 4).Pair("animal_rabbit", MeadowX, MeadowY, pity);

    /// <summary>A pair in the enclosure that has its corner there.</summary>
    public static PreparedPlayer Pair(this PreparedPlayer player, string species, int x, int y, int pity = 100) => player
        .Watered().Place(species, x + 1, y + 1)
        .Place<Animal>(species, x + 3, y + 1, static female => female.Gender = Gender.Female)
        .Statistic($"{species}_breeding_bonus", pity);

    /// <summary>In the window that asks for them.</summary>
    public static void ChoosePair(this TestGame game)
    {
        game.Until(() => game.Host.World.Find<BreedingWindow>() is { IsOpen: true }, "the player is asked for a pair");
        game.Choose(Gender.Male);
        game.Choose(Gender.Female);
        game.Click("Price");
    }

    /// <summary>Clicks on the first one in its list.</summary>
    public static void Choose(this TestGame game, Gender gender) => game.Click(game.CardOf(gender));

    /// <summary>Drags the first one of its list to a parent's place.</summary>
    public static void Drag(this TestGame game, Gender gender, Gender place) =>
        game.Player.Drag(MiddleOf(game.CardOf(gender)), MiddleOf(game.Host.World.FindAll<BreedingAnimalDropHandler>()
            .First(parent => parent.AllowedGender == place).Object.Find<Element>()!), 0.4);

    private static Card CardOf(this TestGame game, Gender gender) =>
        game.Host.World.FindAll<AnimalBreedingSelectionViewModel>()
            .First(card => card.Animal?.Data.Gender == gender && card.Object.FindAbove<SwipeListConfig>() is not null).Card;

    private static Vector2 MiddleOf(Element element) => element.ToPixels(new(element.Width / 2, element.Height / 2));
}
