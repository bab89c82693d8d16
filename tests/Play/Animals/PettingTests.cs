/*
 * Checks what happens when an animal is held with the pointer: petting begins, shows its effects,
 * ends by itself and counts, and letting go must not act as a click. The tests press, move and
 * release the pointer on screen positions worked out from the camera, then look at the input mode,
 * the animal's material and the context menu. In the hospital the same gesture heals a patient if
 * petting is due, and diamonds do so otherwise.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using StoredAnimal = Halvorn.Fennic.Server.Features.Animals.Animal;

namespace Halvorn.Tests.Play.Animals;

public sealed class PettingTests : PlayTest
{
    private const string Goat = "animal_goat";

    private bool IsPetting => game.Service<IInputManager>().GetCurrentInputMode() is PetAnimalInputMode;

    [Fact]
    public void A_held_animal_is_outlined_and_sends_hearts_and_the_petting_ends_by_itself_and_counts_once()
    {
        game.Start(player => player.Level(10).Place(Goat, 30, 43));
        game.LookAt(30, 43);
        var goat = game.Thing(Goat).GetModule<AnimalDataProvider>()!;
        // The figure appears only some time after the start, and Pixel needs its bounds, so
        // nothing may be pressed before they exist.
        game.Until(() => goat.Figure is { } figure && ModelRenderer.BoundsOf(figure) is not null, "the goat to be seen");
        var (model, camera) = (goat.Figure!.Find<ModelRenderer>()!, ParkInputComponent.Instance.CameraComponent);
        // Kept for comparison: after the petting the camera must be back at this zoom, within
        // 0.01.
        var zoom = camera.Zoom;

        game.Player.Point(Pixel());
        game.Player.Down(Pixel());
        game.Until(() => IsPetting, "the petting to begin");
        game.Run(0.32);
        // A small movement while the button is down must not break off the petting.
        game.Player.Point(Pixel() + Vector2.One);
        game.Picture("animal-petted");
        Assert.True(model.Material.Number(MaterialProperty.Outline) > 0);
        game.Until(() => goat.Figure.FindAllBelow<ParticleEmitter>().Count() == 2, "there are hearts and stars", 1);

        game.Run(1.5);
        // The button is still down at this point, so the petting has ended by itself and not by
        // the release that follows.
        Assert.False(IsPetting);
        game.Player.Up(Pixel());
        game.Run(2);
        // The outline is gone once the model has its plain material again, and the whole hold
        // counts as one petting.
        Assert.Equal((Material.Plain, 1), (model.Material, game.Service<IStatistics>().GetStatValue("grass_animal_pet")));
        Assert.Equal(zoom, camera.Zoom, 0.01);
        // Holding the goat again opens no menu, whereas a plain click does, so the two gestures
        // stay apart after a petting.
        game.Hold(goat.Owner, seconds: 3);
        Assert.False(ParkInputComponent.Instance.ContextMenuOpen);
        game.Click(goat.Owner);
        Assert.True(ParkInputComponent.Instance.ContextMenuOpen);

        // Worked out anew at each use, because both the goat and the view can move between two
        // steps.
        Vector2 Pixel() => camera.View.ToScreen(model.Bounds.Middle).AsVector2();
    }

    [Fact]
    public void Who_lets_go_after_the_petting_clicks_nothing_that_lies_under_the_pointer_by_then()
    {
        game.Start(player => player.Level(10).Place(Goat, 30, 43).Place("building_breeding", 36, 40));
        var goat = game.Thing(Goat);
        game.LookAt(goat.Spatial.Cell.X, goat.Spatial.Cell.Y);
        // The position is kept as a fixed number. The goat may walk on, but press, release and the
        // later click all refer to this one spot on the screen.
        var pixel = game.SpotOn(goat)!.Value;
        game.Player.Point(pixel);
        game.Player.Down(pixel);
        game.Run(4);
        // Wherever the goat has led the view, the nursery comes to the pointer.
        game.LookAt(40, 44);
        game.Player.Point(pixel + Vector2.One);
        // Lets go over the nursery that has come under the pointer. This release still belongs to
        // the petting and must open nothing.
        game.Player.Up(pixel + Vector2.One);
        game.Run(1);
        Assert.False(ParkInputComponent.Instance.ContextMenuOpen);
        // The counter-check: a real click at the same spot does open a menu, so something
        // clickable lay there during the release as well.
        game.Player.Click(pixel);
        Assert.True(ParkInputComponent.Instance.ContextMenuOpen);
    }

    [Fact]
    public void Patients_get_well_by_petting_that_is_due_or_for_diamonds_and_leave_the_hospital_healed()
    {
        // Only the goat is given an entry for pet_rehab, and with a health of 95 it is close to
        // being well. The rabbit gets no such entry, so holding it must leave its health at 35.
        game.Start(player => player.Level(20).Diamonds(20).In(PreparedAnimals.Hospital)
            .Place<StoredAnimal>(Goat, 38, 34, goat => (goat.IsRehab, goat.Health, goat.Needs["pet_rehab"]) = (true, 95, default))
            .Place<StoredAnimal>("animal_rabbit", 42, 34, rabbit => (rabbit.IsRehab, rabbit.Health) = (true, 35)));
        game.Go(PreparedAnimals.Hospital);
        game.Hold(InSight("animal_rabbit"));
        Assert.Equal(35, game.Thing("animal_rabbit").GetModule<AnimalDataProvider>()!.Data.Health);
        game.Hold(InSight(Goat));
        game.Popup<AnimalHealedNotification>();
        game.Agree();
        game.Click("Take in");
        game.Answer("Yes");
        game.Answer("OK");

        // The rabbit can't be petted well now, so it is healed through its menu for diamonds and
        // then taken in like the goat.
        game.Click(InSight("animal_rabbit"));
        game.Run(1);
        game.Picture("patient-menu");
        game.Click("icon_fast_forward");
        game.Answer("Yes");
        game.Popup<AnimalHealedNotification>();
        game.Click("Take in");
        game.Answer("Yes");
        game.Answer("OK");
        // Healing the rabbit cost 10 of the 20 diamonds and the goat nothing. Both ways count as
        // fully healed, hence 2.
        Assert.Equal((10, 2), (game.Balance(Currency.Premium), game.Service<IStatistics>().GetStatValue("animal_fully_healed")));
    }

    /// <summary>At the edge of the screen it might walk out of it.</summary>
    private GameEntity InSight(string species)
    {
        // Moves the camera to the cell where the animal is now, so the call belongs right before
        // the hold or click that uses the result.
        var animal = game.Thing(species);
        game.LookAt(animal.Spatial.Cell.X, animal.Spatial.Cell.Y);
        return animal;
    }
}
