/*
 * Breaks off care in several ways and checks that experience, coins, open needs and the input mode
 * are as before. The endings run one after another on the same player, so each has to leave the
 * park fit for the next; afterwards the care is completed and must be rewarded. The flag
 * inHospital, set before the game starts, decides which enclosure is meant, who carries the pin
 * and how to get back to it. Opening panels, taking items and filling the bar are left to the
 * extensions in CareHands.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Cleaning;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Features.Rehab.Petting;
using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Enclosures;
using Halvorn.Tests.Play.Rehab;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Needs;

/// <summary>However care ends before its time, it leaves no half deed and commits nothing that isn't its own.</summary>
public sealed class CareEndingTests : PlayTest
{
    private const string Rabbit = "animal_rabbit";

    private bool inHospital;

    /// <summary>
    /// Looked up at each use, so it stays valid after a restart or a journey, when an entity kept
    /// from before might not.
    /// </summary>
    private GameEntity Meadow => game.Thing(inHospital ? "enclosure_rehab_stage" : "enclosure_grass_small");
    /// <summary>
    /// In the hospital the patient itself has the pin, elsewhere its enclosure has it.
    /// </summary>
    private GameEntity Caller => inHospital ? game.Thing(Rabbit) : Meadow;
    private IEnumerable<AnimalDataProvider> Rabbits => game.Things(Rabbit).Select(static rabbit => rabbit.GetModule<AnimalDataProvider>()!);
    private IInputManager Input => game.Service<IInputManager>();
    private IBalanceProvider Balances => game.Service<IBalanceProvider>();
    private (long Xp, long Coins) Owned => (game.Service<IUserLevelProvider>().Level!.Xp, Balances.GetBalance(Currency.Default));

    [Theory]
    [InlineData(NeedType.Food)]
    [InlineData(NeedType.Care)]
    [InlineData(NeedType.Play)]
    [InlineData(NeedType.Food_Rehab)]
    [InlineData(NeedType.Care_Rehab)]
    [InlineData(NeedType.Play_Rehab)]
    [InlineData(NeedType.Pet_Rehab)]
    [InlineData(NeedType.Drug_Rehab)]
    [InlineData(NeedType.Heal_Rehab)]
    public void The_need_stays_open_and_can_be_met_afterwards(NeedType need)
    {
        inHospital = PreparedPatients.AllNeeds.Contains(need);
        game.Start(player =>
        {
            // The second park is there for the ending that travels, and the coins give the refused
            // price something to take away.
            player.Level(20).Coins(100).Park("park_aqua");
            if (inHospital) player.In(PreparedAnimals.Hospital).Patient(Rabbit, health: 0, need);
            else
                player.Furnished(MeadowX, MeadowY, Rabbit, Rabbit, Rabbit)
                    .Needing(MinutesUntil(NeedType.Food), MinutesUntil(NeedType.Care), MinutesUntil(NeedType.Play));
        });
        Arrive();
        var owned = Owned;
        (string Name, Action<NeedWidget> Happen)[] endings =
        [
            ("the red button", panel =>
            {
                // The one hand that he has is on the patient.
                if (panel is PetWidget) panel.OnCancel();
                else game.Player.Click(WorldGUIUtils.ToScreenPoint(panel.ButtonCancel));
            }),
            ("the escape key", _ => game.Player.Press(Key.Escape)),
            ("another animal is served meanwhile", ServeAnother),
            ("the player goes to another park", _ => Travel()),
            ("the game starts again", _ => Restart()),
            .. need is NeedType.Food or NeedType.Food_Rehab or NeedType.Drug_Rehab or NeedType.Heal_Rehab
                ? new (string, Action<NeedWidget>)[] { ("the price is refused", _ => RunOutOfMoney()) } : [],
            ("another mode starts while it finishes", _ => Interrupt()),
        ];

        foreach (var (name, happen) in endings)
        {
            // Begin runs first, so each ending meets a panel with care already under way.
            happen(Begin());
            // Petting starts with the button held down, and not every ending lets it go. A button
            // still down would spoil the next round.
            if (need == NeedType.Pet_Rehab) game.Player.Up(new(200, 400));
            game.Run(1.5);
            game.Until(() => TestGame.PinOf(Caller) is not null, $"the pin is back after: {name}", 5);
            // The name is part of the compared values, so a failure tells which ending caused it.
            // Owned is read anew and must equal what was there before the first ending.
            Assert.Equal((name, owned, null, true), (name, Owned, game.CarePanel, Input.IsDefaultInputMode()));
            Assert.False(Meadow.GetModule<EnclosureActionSpotProviderModule>()!.IsGettingCleaned, name);
            Assert.Equal(inHospital ? 1 : 3, Meadow.GetModule<EnclosureContainerModule>()!.Contents.Count);
            // The need must still be open for each rabbit, even where one was already served
            // before the break.
            Assert.All(Rabbits, rabbit => Assert.True(rabbit.Data.ActiveNeeds[need] && !rabbit.OverrideNeedBehaviour, name));
            Assert.All(Rabbits, static rabbit => Assert.Equal(0, rabbit.Data.Health));
            Assert.True(MenuButtons.Instance!.AdvisorButtonActive, name);
        }

        game.ClickPin(Caller);
        game.Run(0.4);
        TakeItem(game.CarePanel!);
        game.FinishCare();
        Assert.True(Owned.Xp > owned.Xp);
        Assert.DoesNotContain(Rabbits, static rabbit => rabbit.HasOpenNeed);

        // Only the tested need is due at once; the others are a day away. For Care the three
        // values are 1440, 0 and 1440, so no other need can call.
        int MinutesUntil(NeedType due) => due == need ? 0 : 1440;

        // Leaves the care begun but not finished: an item in hand, a stroke under way or one step
        // done, depending on the panel.
        NeedWidget Begin()
        {
            var panel = game.OpenCare<NeedWidget>(Caller);
            TakeItem(panel);
            if (panel is PetWidget) StartPetting();
            // One helping is all that a patient needs.
            if (panel is PetWidget or AnimalWidget { Hide: not null }) return panel;
            // Dirt that was wiped away stays away, so there is only so much to begin with.
            if (panel is not EnclosureCareUI || game.Dirt.Count == 5) game.CareOnce();
            return panel;
        }

        void ServeAnother(NeedWidget panel)
        {
            var (done, served) = (panel.Progress.CurrentAmount, panel.Session!.Served.Count);
            // Reports the need as met for each rabbit, with the test as sender. The open panel
            // must not count these as its own work, so progress and served animals stay the same.
            // The messages don't close it, hence the cancel at the end.
            foreach (var rabbit in Rabbits) game.Service<IMessageBus>().Publish(new AnimalNeedFulfilledMessage(this, rabbit, need));
            Assert.Equal((done, served), (panel.Progress.CurrentAmount, panel.Session.Served.Count));
            panel.OnCancel();
        }
    }

    private void TakeItem(NeedWidget panel)
    {
        var items = panel.Object.FindAllBelow<NeedDragContainer>();
        // Takes the first item with the normal price. A panel without one is left as it is, which
        // lets all needs share this step.
        if (items.FirstOrDefault(static item => item.PriceOption == PriceOptionType.Normal) is { } normal) game.Take(normal);
    }

    private void StartPetting()
    {
        // Single holds because petting is tested only in the hospital, with one patient.
        game.Player.Down(CareHands.PixelOf(Rabbits.Single().Middle()));
        game.Until(() => Input.GetCurrentInputMode() is PetAnimalInputMode, "it is being petted", 1);
    }

    private void Restart()
    {
        game.Restart();
        Arrive();
    }

    private void Arrive()
    {
        // The hospital has to be entered again after each start, while the meadow needs nothing.
        if (inHospital) game.VisitPatients();
    }

    private void Interrupt()
    {
        var other = new OtherMode();
        // Petting is sent as soon as it fills the bar.
        if (game.CarePanel is not PetWidget) game.FillBar();
        // Starts while the full bar is being finished. The new mode must still be the current one
        // afterwards, and it is then cancelled so that the caller finds the default mode again.
        Input.StartInputMode(other);
        game.Run(1.5);
        Assert.Same(other, Input.GetCurrentInputMode());
        Input.StopInputMode(InputModeStop.Cancel);
    }

    private void Travel()
    {
        game.Go("park_aqua");
        // Leaving the park has to close the panel and drop what was on the pointer.
        Assert.Equal((null, false), (game.CarePanel, game.Service<DragDropManager>().IsDragging));
        if (inHospital) game.VisitPatients();
        else game.Go("park_main");
    }

    private void RunOutOfMoney()
    {
        // Pays away the whole balance, so that finishing the care can't be paid for, and gives the
        // same sum back at the end. With 100 coins the balance goes to 0 and back to 100, and the
        // caller's comparison still holds.
        var all = new VOPrice(Owned.Coins, Currency.Default);
        Balances.PayPrice(all);
        game.FinishCare();
        game.Run(0.5);
        game.Player.Press(Key.Escape);
        Balances.RefundPrice(all);
    }

    /// <summary>
    /// Stands in for any unrelated mode: if ending the care commits whatever mode is current, this
    /// one fails the test.
    /// </summary>
    private sealed class OtherMode : Dawdling
    {
        protected override void CommitInternal() => Assert.Fail("A mode was committed that has nothing to do with care.");
    }
}
