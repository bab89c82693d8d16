using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using StoredAnimal = Halvorn.Fennic.Server.Features.Animals.Animal;
using StoredInfo = Halvorn.Fennic.Server.Features.Animals.AnimalUserProductInfo;

namespace Halvorn.Tests.Play.Animals;

public sealed class AnimalPopupTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Goat = "animal_goat", Meerkat = "animal_meerkat";

    [Fact]
    public void Babies_are_kept_small_or_grow_up_one_by_one_and_nobody_is_lost_by_a_no_or_an_empty_purse()
    {
        game.Start(player => player.Level(10).Diamonds(3).Features("extendbabytime")
            .Baby(Rabbit, 29, 42, 60).Baby(Rabbit, 31, 42, 60).Baby(Goat, 31, 44, 60).Baby(Meerkat, 29, 44, 60));
        game.Pass(TimeSpan.FromMinutes(1));
        var popup = game.Popup<AnimalGrownNotification>();
        game.Run(1);
        game.Picture("animals-grown");
        Assert.Equal([Goat, Meerkat, Rabbit], popup.DisplayedAnimals.Select(baby => baby.TemplateName).Order());
        Assert.Equal("-Meerkat x 1\n-Pygmy goat x 1\n-Rabbit x 2", popup.ToolTipTrigger.Text);

        foreach (var (choice, answer, waiting) in new[] { ("Keep all small", null, 4), ("Keep small", null, 4), ("Keep small", "Yes", 3) })
        {
            game.Click(choice);
            game.Until(() => PopupManager.Instance!.GetActiveNotification() is not (null or AnimalGrownNotification), "what follows");
            game.Run(0.5);
            if (answer is null) PopupManager.Instance!.GetActiveNotification()!.Close();
            else game.Answer(answer);
            popup = game.Popup<AnimalGrownNotification>();
            Assert.Equal($"{waiting} babies are ready", popup.QueuedText.Content);
        }

        game.Click("Grow up");
        game.Run(1);
        game.Picture("animals-grown-one");
        game.Until(() => popup.DisplayedAnimals.Count() == 2, "the other two");
        game.Click("All grow up");
        game.Run(3);
        Assert.False(popup.IsOpen);
        game.Restart();
        var babies = new[] { Rabbit, Goat, Meerkat }.SelectMany(game.Things).Count(animal => animal.Renderer.State == "baby");
        Assert.Equal((1, 1), (babies, game.Balance(Currency.Premium)));
    }

    [Fact]
    public void Healed_patients_are_taken_in_or_set_free_for_the_experience_that_was_promised()
    {
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place(Goat, 38, 34, Healed(1))
            .Place(Rabbit, 42, 34, Healed(3)).Place(Meerkat, 40, 34, Healed(1)));
        game.Go(PreparedAnimals.Hospital);
        var popup = game.Popup<AnimalHealedNotification>();
        game.Run(1);
        game.Picture("animals-healed");
        game.Click("Set all free");
        game.Answer("No");

        Assert.Equal(3, game.Popup<AnimalHealedNotification>().DisplayedAnimals.Count());
        var kept = popup.DisplayedAnimals.First().TemplateName;
        game.Click("Take in");
        game.Answer("Yes");
        game.Answer("OK");

        popup = game.Popup<AnimalHealedNotification>();
        game.SendBatch();
        var (xp, promised) = (game.Xp, int.Parse(popup.FreeAnimalBonusValue.Content));
        game.Click("Set free");
        game.Answer("Yes");
        game.Answer("OK");
        game.Agree();
        Assert.Equal(xp + promised, game.Xp);

        game.Popup<AnimalHealedNotification>();
        game.Run(1);
        game.Picture("animals-healed-last");
        game.Click("Set free");
        game.Answer("Yes");
        game.Answer("OK");
        game.Restart();
        Assert.Equal([kept], new[] { Rabbit, Goat, Meerkat }.Where(species => game.Held(species) > 0));
        var counters = game.Service<IStatistics>();
        Assert.Equal((1, 2), (counters.GetStatValue("rehab_animal_transport"), counters.GetStatValue("rehab_animal_freed")));

        static Action<StoredAnimal> Healed(int level) =>
            patient => (patient.IsRehab, patient.IsHealed, patient.Level) = (true, true, level);
    }

    [Fact]
    public void Of_five_stored_animals_two_are_sold_and_one_is_set_free()
    {
        game.Start(player => player.Level(10).Coins(0).Features("sellitems").Stored(Rabbit, new StoredInfo { Level = 3 }, 5));
        game.OpenWarehouse();
        game.Click("Rabbit");
        var popup = game.Popup<SellAnimalNotification>();
        Assert.False(popup.SellButton.Interactable);
        (popup.AmountPagerSell.CurrentAmount, popup.AmountPagerFree.CurrentAmount) = (2, 1);
        Assert.Equal((4, 3), (popup.AmountPagerSell.MaxAmount, popup.AmountPagerFree.MaxAmount));
        game.Run(1);
        game.Picture("animals-selling");
        var (coins, xp) = (popup.TotalSellPrice.Price!.Amount, game.Xp + int.Parse(popup.FreeXpText.Content));

        game.Click(popup.SellButton);
        game.Answer("Yes");
        game.Answer("Yes");
        game.Restart();
        Assert.Equal((2, coins, xp), (game.Held(Rabbit), game.Balance(Currency.Default), game.Xp));
    }
}
