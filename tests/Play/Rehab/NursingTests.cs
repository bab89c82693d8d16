/*
 * Nurses patients in the hospital park as a player does, by panels, strokes, buckets and the
 * trough, and checks health, experience and money afterwards. Nearly every test prepares patients
 * with chosen needs and health, calls VisitPatients, which goes there and sets them in a row, and
 * then works through the helpers of CareHands and TestGame. Patient and Marks read the state of an
 * animal and its coat. Several tests wait for models or behaviours first, because a figure is not
 * there at once.
 */
using System.Numerics;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Features.Animals.Popups;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Features.Rehab.Feeding;
using Halvorn.Fennic.Features.Rehab.Petting;
using Halvorn.Fennic.Features.Rehab.Remedies;
using Halvorn.Fennic.Features.Rehab.Washing;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Employees;
using Halvorn.Tests.Play.Needs;
using static Halvorn.Tests.Play.Animals.PreparedAnimals;
using static Halvorn.Tests.Play.Rehab.PreparedPatients;

namespace Halvorn.Tests.Play.Rehab;

public sealed class NursingTests : PlayTest
{
    private const string Rabbit = "animal_rabbit", Zebra = "animal_zebra", Trough = "object_trough_rehab";

    /// <summary>
    /// This and the next two are read anew at each use, so a test must keep a copy of the value
    /// from before if it wants to compare.
    /// </summary>
    private long Xp => game.Service<IUserLevelProvider>().Level!.Xp;
    private long Popularity => game.Service<IPopularityManager>().PopularityLevel!.Popularity;
    private static float Zoom => ParkInputComponent.Instance.CameraComponent.Zoom;

    [Fact]
    public void Patients_play_with_the_ball_that_comforts_them()
    {
        game.Start(player => player.Level(25).In(Hospital).Place("object_toy_rehab", 36, 32).Patient(Rabbit, health: 50));
        game.VisitPatients();
        var ball = game.Thing("object_toy_rehab").GetModule<INeedActionSpotProviderModule>()!;
        // Playing is forced, so the test need not wait for the rabbit's own wish. It still has to
        // walk there, hence a long wait until a spot is occupied and a second one until the
        // animation runs.
        game.Thing(Rabbit).GetModule<AgentModule>()!.GetBehaviour<AnimalPlayBehaviour>()!.ForcePlay();
        game.Until(() => ball.ActionSpots.Any(static spot => spot.Occupied), "it goes there", 300);
        game.Until(() => game.Thing(Rabbit).GetModule<AgentModule>()!.CurrentJob is SlaveAnimationJob, "it plays", 60);
        game.Picture("hospital-ball");
    }

    [Theory]
    [InlineData(Zebra)]
    [InlineData("animal_giraffe")]
    [InlineData("animal_seal")]
    [InlineData("animal_koi")]
    public void All_six_needs_of_a_new_patient_are_met_by_hand(string species)
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(40).Coins(5000).Diamonds(10).In(Hospital).Patient(species, health: 0, AllNeeds));
        game.VisitPatients();
        var patient = Patient(species);
        // This also waits for the figure, as Marks gives (0, 0) while there is none. Only then
        // does (0, 0) at the end mean that the coat has become clean.
        game.Until(() => Marks(patient) == (1, 1), "it is dirty and scratched");
        Assert.Equal(species == "animal_koi", game.Host.World.Find<PatientTank>() is not null);
        var (popularity, zoom) = (Popularity, Zoom);

        // The loop only counts to six. Which need comes next is decided by the panel that opens,
        // so the need is taken from there.
        foreach (var _ in AllNeeds)
        {
            var (panel, xp, health) = (game.OpenCare<AnimalWidget>(patient.Owner), Xp, patient.Data.Health);
            var need = panel.NeedType;
            game.Picture($"hospital-{species}-{need.Key}");
            if (panel is AnimalFeedingWidget buckets) game.Take(buckets.ButtonNormal);
            // Food and healing are paid with coins, the drug with diamonds, which asks for a
            // confirmation. The other three needs cost nothing, as the balance below shows.
            if (panel is RemedyWidget remedies) game.Take(panel is DrugAnimalWidget ? remedies.ButtonPremium : remedies.ButtonNormal);
            if (panel is DrugAnimalWidget) game.Answer("Yes");
            game.FillBar();
            game.Run(0.2);
            game.Picture($"hospital-{species}-{need.Key}-done");
            var promised = panel.XpLabel.CurrentAmount;
            game.FinishCare();
            // The panel promises an amount before it closes, and just that much must be credited.
            // The need stands on both sides so that a failure names it.
            Assert.Equal((need, false, xp + promised), (need, patient.Data.ActiveNeeds[need], Xp));
            Assert.True(promised > 0 && patient.Data.Health > health, $"{need}");
            game.Run(1);
        }
        Assert.Equal(((0f, 0f), popularity), (Marks(patient), Popularity));
        Assert.Equal(zoom, Zoom, 0.01);
        long Price(NeedType need) => patient.Template.NeedOf(need)!.BasePrice;
        // Diamonds are rounded up, one for each 250 coins begun: a price of 250 gives 499 / 250 =
        // 1, a price of 251 gives 500 / 250 = 2. The sum is worked out before the restart, because
        // the template is reached through the patient of this session.
        var left = (5000 - Price(NeedType.Food_Rehab) - Price(NeedType.Heal_Rehab), 10 - (Price(NeedType.Drug_Rehab) + 249) / 250);

        game.Restart();
        game.VisitPatients();
        game.Run(2);
        // Looked up again after the restart, so these are the stored values: the six cares
        // together have brought the health from 0 to 59.
        Assert.Equal((59, false), (Patient(species).Data.Health, Patient(species).HasOpenNeed));
        Assert.Equal(left, (game.Balance(), game.Balance(Currency.Premium)));
    }

    [Fact]
    public void A_patient_is_within_reach_all_along_the_fence_behind_the_ticket_office()
    {
        game.AutoZoom = true;
        game.Start(player => player.Level(25).In(Hospital).Patient(Rabbit, health: 0, NeedType.Pet_Rehab));
        game.VisitPatients();
        var rabbit = Patient(Rabbit);
        game.LookAt(44, 21);
        // Both models must be loaded before the view is asked, or the office would not yet stand
        // in the way and the rabbit could not be hit.
        game.Until(() => ((MeshRenderModule)game.Thing("building_ticket_office").Renderer).VisualizationLoaded, "the office is seen");
        game.Until(() => rabbit.Figure?.Find<ModelRenderer>()?.Mesh is not null, "the rabbit is seen");
        game.Picture("hospital-entrance");
        // Eight places from 38 to 52 along the fence. At each the view is asked what lies at the
        // pixel of the rabbit's middle, and it must be the rabbit, not the building. The x on both
        // sides tells which place failed.
        for (var x = 38; x < 54; x += 2)
        {
            rabbit.Owner.GetModule<AnimalMotionModule>()!.MoveToPosition(new(x, 21.5f));
            game.Run(0.1);
            var seen = ParkInputComponent.Instance.CameraComponent.View.Look(CareHands.PixelOf(rabbit.Middle()));
            Assert.Equal((x, rabbit.Owner), (x, seen?.Object.FindAbove<GameEntityComponent>()?.GameEntity));
        }
    }

    [Fact]
    public void One_stroke_washes_two_patients_once_each_and_may_cure_one()
    {
        game.Start(player => player.Level(25).In(Hospital)
            .Patient(Rabbit, health: 0, NeedType.Care_Rehab).Patient(Zebra, health: 95, NeedType.Care_Rehab));
        game.VisitPatients();
        var (rabbit, zebra, xp) = (Patient(Rabbit), Patient(Zebra), Xp);
        var panel = game.OpenCare<AnimalCareWidget>(rabbit.Owner);

        // A click beside the patients washes nobody and leaves the panel open.
        game.Player.Click(new Vector2(200, 400));
        Assert.Equal("x0", panel.ProgressText!.Content);
        game.Player.Down(CareHands.PixelOf(rabbit.Middle()));
        // The zebra is passed twice in one stroke but counts once, so the panel says x2.
        // Experience is only promised until the button is let go.
        foreach (var patient in (AnimalDataProvider[])[zebra, rabbit, zebra]) game.Serve(patient);
        game.Picture("hospital-two-washed");
        var promised = panel.XpLabel.CurrentAmount;
        Assert.Equal(("x2", xp), (panel.ProgressText.Content, Xp));

        game.Player.Up(CareHands.PixelOf(zebra.Middle()));
        game.Run(1);
        // With nobody left to wash the panel closes by itself. The rabbit has gone from 0 to 8,
        // and the zebra, which began at 95, is healed.
        Assert.Equal((null, xp + promised, 8, true), (game.CarePanel, Xp, rabbit.Data.Health, zebra.Data.IsHealed));
        Assert.Equal((false, false, false), (rabbit.HasOpenNeed, zebra.HasOpenNeed, zebra.IsHandlingNeed));
    }

    [Fact]
    public void A_trough_is_filled_from_a_bucket_and_feeds_those_who_wait()
    {
        game.Start(player => player.Level(25).Coins(1000).In(Hospital).Place(Trough, 36, 36)
            .Patient(Rabbit, health: 0, NeedType.Food_Rehab).Patient(Zebra, health: 0, NeedType.Pet_Rehab));
        game.VisitPatients();
        game.OpenCare<PetWidget>(Patient(Zebra).Owner);
        game.Player.Press(Key.Escape);
        game.Run(1);
        // A closed panel gives the zebra its pin back. The hungry rabbit has none, since its food
        // comes from the trough.
        Assert.Equal((null, false), (TestGame.PinOf(Patient(Rabbit).Owner), TestGame.PinOf(Patient(Zebra).Owner) is null));

        var trough = game.Thing(Trough).GetModule<FeedingTroughModule>()!;
        var panel = game.OpenCare<AnimalFeedingWidget>(trough.Owner);
        game.Picture("hospital-trough");
        var price = panel.ButtonNormal.Price.Amount;
        game.Take(panel.ButtonNormal);
        game.PointAt(trough.Owner.Spatial.Middle());
        game.Until(() => game.CarePanel is null, "the panel has closed", 2);
        // Checked as soon as the panel closes, within two seconds: the rabbit has its 9 health
        // already, and 4 charges remain for later.
        Assert.Equal((4, 1000 - price, 9), (trough.Charges, game.Balance(), Patient(Rabbit).Data.Health));
    }

    [Fact]
    public void A_patient_that_comes_of_age_while_the_player_thinks_grows_up_by_being_healed()
    {
        game.Start(player => player.Level(25).Diamonds(50).In(Hospital).Patient(Rabbit, health: 50, AllNeeds).With(static him =>
            (him.Park.Animals[^1].AdultTime, him.Park.Animals[^1].AdultRewardGranted) = (him.Now.AddMinutes(2), false)));
        game.VisitPatients();
        game.Click(Patient(Rabbit).Owner);
        game.Click("icon_fast_forward");
        game.Popup<StandardNotification>();
        // Just the time that was left until it is grown up, spent while the question about the
        // price is still open. The answer then meets an animal whose age has changed since the
        // click.
        game.Pass(TimeSpan.FromMinutes(2));
        game.Run(5);
        game.Answer("Yes");
        game.Run(1);
        Assert.NotEqual("baby", Patient(Rabbit).Owner.Renderer.State);
        game.Answer("Take in");
        game.Answer("Yes");
        game.Run(2);
        // Growing up has been dealt with by the healing, so no popup of its own may be waiting or
        // shown.
        Assert.Empty(AnimalQueue<AnimalGrownNotification>.Current.QueuedAnimals);
        Assert.False(TestGame.FrontPopup is AnimalGrownNotification);
    }

    [Fact]
    public void A_patient_that_is_fed_after_its_cure_still_waits_for_the_players_answer()
    {
        // It gets hungry a minute after the start, by which time it has been healed for diamonds
        // and its popup is open. One charge less, 3 of 4, shows that it has eaten, and this must
        // not close the popup.
        game.Start(player => player.Level(25).Diamonds(50).In(Hospital)
            .Place<EnclosureObject>(Trough, 36, 36, static trough => (trough.Charges, trough.XpFactor) = (4, 1)).Patient(Rabbit, health: 50)
            .With(static him => him.Park.Animals[^1].Needs![NeedType.Food_Rehab.Key] = him.Now.AddMinutes(1)));
        game.VisitPatients();
        game.Click(Patient(Rabbit).Owner);
        game.Click("icon_fast_forward");
        game.Answer("Yes");
        var popup = game.Popup<AnimalHealedNotification>();
        game.Until(() => game.Thing(Trough).GetModule<FeedingTroughModule>()!.Charges == 3, "it has eaten", 90);
        game.Run(2);
        Assert.True(popup.IsOpen);
        game.Answer("Take in");
        game.Answer("Yes");
    }

    [Fact]
    public void Patients_recover_during_an_absence_on_both_sides()
    {
        game.Start(player => player.Level(25).In(Hospital).Patient(Rabbit, health: 85, AllNeeds)
            .Staff("single_zookeeper").Staff("single_veterinarian"));
        // The time passes before he goes to the hospital, so the work of the two employees has to
        // be made up for when he arrives. He lends no hand himself.
        game.Pass(TimeSpan.FromHours(3));
        game.Go(Hospital);
        game.Run(2);
        var patient = Patient(Rabbit).Data;
        Assert.Equal((true, 0), (patient.IsHealed, patient.ActiveNeeds.Count(static need => need.Value)));
    }

    /// <summary>
    /// Found by species, so tests with two patients use two different ones. After a restart it has
    /// to be called again.
    /// </summary>
    private AnimalDataProvider Patient(string species) => game.Thing(species).GetModule<AnimalDataProvider>()!;

    /// <summary>
    /// Gives (0, 0) as long as the figure, its renderer or its material is missing.
    /// </summary>
    private static (float Dirt, float Scratches) Marks(AnimalDataProvider patient) =>
        patient.Figure?.FindBelow<ModelRenderer>()?.Material is { } coat
            ? (coat.Number(MaterialProperty.Dirt), coat.Number(MaterialProperty.Scratches)) : default;
}
