/*
 * Buys off one need after another with diamonds, for a rabbit in an enclosure and for a patient in
 * the hospital. Each round opens the next panel, declines the question once, then accepts it and
 * compares the state with what was noted at the beginning of the round. The rounds depend on each
 * other, since a panel for the next need comes only when the one before has been closed.
 */
using Halvorn.Core.Input;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Commands;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Rehab;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Needs;

public sealed class FastForwardTests : PlayTest
{
    private const string Rabbit = "animal_rabbit";

    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_panel_goes_on_after_a_no_and_closes_its_need_for_diamonds_after_a_yes(bool inHospital)
    {
        game.AutoZoom = true;
        game.Start(player =>
        {
            player.Level(25).Diamonds(50);
            if (inHospital) player.In(PreparedAnimals.Hospital).Patient(Rabbit, health: 0, PreparedPatients.AllNeeds);
            else player.Furnished(MeadowX, MeadowY, Rabbit).Needing(food: 0, care: 0, play: 0);
        });
        if (inHospital) game.VisitPatients();
        var rabbit = game.Thing(Rabbit).GetModule<AnimalDataProvider>()!;

        // The number of rounds is the number of needs prepared; which of them a round deals with
        // is decided by the panel that opens.
        for (var left = inHospital ? PreparedPatients.AllNeeds.Length : 3; left > 0; left--)
        {
            var panel = game.OpenCare<NeedWidget>(inHospital ? rabbit.Owner : rabbit.EnclosureEntity!);
            var (need, xp, diamonds) = (panel.NeedType, Xp, game.Balance(Currency.Premium));
            // Some cares hold something at the pointer and others don't, so the state before the
            // question is noted and has to be the same after a no.
            var dragging = game.Service<DragDropManager>().IsDragging;
            game.Click(panel.ButtonFastForward);
            game.Run(0.5);
            if (need == NeedType.Care) game.Picture("care-fast-forward");
            // For a patient, he has to know what he doesn't get.
            Assert.Equal(inHospital, game.Shows("Do you want this to be done right now? It brings experience, but no health."));
            game.Player.Press(Key.Escape);
            game.Run(0.5);
            // need stands on both sides and so can't fail by itself; it is there to name the need
            // when something else in the tuple differs.
            Assert.Equal((need, panel, dragging), (need, game.CarePanel, game.Service<DragDropManager>().IsDragging));

            game.Click(panel.ButtonFastForward);
            game.Answer("Yes");
            game.Run(0.5);
            Assert.Equal((need, null, false), (need, game.CarePanel, rabbit.Data.ActiveNeeds[need]));
            Assert.Equal((need, diamonds - NeedRequest.PriceAtOnce(need).Amount), (need, game.Balance(Currency.Premium)));
            Assert.True(Xp > xp && game.Service<IInputManager>().IsDefaultInputMode(), $"{need}");
        }
        // Health is 0 for the patient too, though all its needs are closed: diamonds buy
        // experience but don't heal.
        Assert.Equal((false, 0, 0), (rabbit.HasOpenNeed, rabbit.Data.Health, game.Dirt.Count));
    }
}
