/*
 * Nurses two patients in the hospital by commands and payment requests, and checks after each step
 * what it brought in experience and health. Each animal there has needs of its own, so the two can
 * be treated apart and their figures drift away from each other. Care, medicine and the trough
 * heal, while buying a need off with diamonds gives experience only. The expected figures add up
 * from step to step, so the order of the steps can't be changed without working them out anew.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Tests.Play.Needs;

public sealed class PatientNeedTests : PlayTest
{
    private const string Hospital = "park_zaz_rehab", Rabbit = "animal_rabbit", Trough = "object_trough_rehab";

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Fact]
    public void Patients_are_nursed_one_by_one_and_all_but_buying_it_off_heals()
    {
        game.Start(player => player.Level(25).Coins(1000).Diamonds(10).In(Hospital).With(Admit));
        game.Go(Hospital);
        // Made into a list once, so that first and second stay the same two animals all the way
        // through.
        var patients = game.Things(Rabbit).Select(rabbit => rabbit.GetModule<AnimalDataProvider>()!).ToList();
        var (first, second, payments, xp) = (patients[0], patients[1], game.Service<IPaymentManager>(), Xp);

        // The second joins the first in its batch, and both sides count from the same second.
        // The season, which begins with a tick, would send that batch before its time.
        game.Service<IMessageBus>().Publish(new GameTickMessage(this));
        // Empties the queue, so that what is found in it below comes from the two care commands
        // alone.
        game.SendBatch();
        new AnimalNeedCommand([first], NeedType.Care_Rehab).Execute();
        game.Run(5);
        // Names the first rabbit again although it has been cared for already: it must neither
        // appear twice in the batch nor be rewarded twice.
        new AnimalNeedCommand([second, first], NeedType.Care_Rehab).Execute();
        var sent = Assert.Single(game.Service<IBatchManager>().LazyBatch.QueuedBatch.OfType<AnimalNeedCommand>());
        Assert.Equal([first.Id, second.Id], (List<string>)sent.TransferData["animal_instance_ids"]!);
        // 19 for each patient, 38 together; the repeated one adds nothing, and both stand at 8
        // health.
        Assert.Equal((xp + 2 * 19, 8, 8), (Xp, first.Data.Health, second.Data.Health));

        Assert.True(payments.ExecuteRequest(
            new AnimalNeedRequest(new VOPrice(80, Currency.Default), PriceOptionType.Normal, first, NeedType.Drug_Rehab)));
        Assert.True(payments.ExecuteRequest(
            new AccelerateAnimalNeedRequest(second, NeedType.Drug_Rehab, NeedRequest.PriceAtOnce(NeedType.Drug_Rehab))));
        // Both have had their medicine, but only the first has gained health by it, from 8 to 22.
        // The second was bought off and stays at 8.
        Assert.Equal((xp + 38 + 24 + 40, 22, 8), (Xp, first.Data.Health, second.Data.Health));

        var trough = game.Thing(Trough).GetModule<FeedingTroughModule>()!;
        trough.Charge(PriceOptionType.Normal, trough.GetPrice(PriceOptionType.Normal));
        // Filling the trough feeds both at once and gives each 9 health: 22 becomes 31 and 8
        // becomes 17. The experience, 32 for each, is kept in the trough until the player collects
        // it.
        Assert.Equal((3, 2 * 32, 31, 17), (trough.Charges, trough.Xp, first.Data.Health, second.Data.Health));
        game.ClickPin(trough.Owner);
        // A click on the pin empties that store. Of 1000 coins, 80 went for the medicine and 200
        // for the trough; the diamonds don't touch this balance.
        Assert.Equal((0, 1000 - 80 - 200), (trough.Xp, game.Balance()));
    }

    /// <summary>
    /// Puts two rabbits and a trough into the park's first enclosure, so the park has to have one.
    /// All three needs have been due for an hour, and the rabbits stand 3 cells apart, at 36 and
    /// 39.
    /// </summary>
    private static void Admit(Player player)
    {
        var (park, meadow) = (player.Park, player.Park.Enclosures[0].Id);
        for (var i = 0; i < 2; i++)
            park.Animals.Add(new()
            {
                Id = ObjectId.New(), AnimalId = Rabbit, EnclosureInstanceId = meadow, CellX = 36 + 3 * i, CellY = 34, IsRehab = true,
                Needs = ((string[])["care_rehab", "drug_rehab", "food_rehab"]).ToDictionary(need => need, _ => player.Now.AddHours(-1)),
            });
        park.EnclosureObjects.Add(
            new() { Id = ObjectId.New(), EnclosureObjectId = Trough, EnclosureInstanceId = meadow, CellX = 40, CellY = 37 });
    }
}
