using Halvorn.Core.Cells;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Engine.Input;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Economy;
using Halvorn.Tests.Play.Harness;
using Halvorn.Tests.Play.Placing;
using Halvorn.Tests.Play.Shop;
using Halvorn.Tests.Play.Warehouse;
using static Halvorn.Tests.Play.Enclosures.PreparedEnclosures;

namespace Halvorn.Tests.Play.Enclosures.Objects;

public sealed class LairTests : PlayTest
{
    /// <summary>Its first stage comes with level 9 for 625 coins and takes half an hour; the second comes with level 20.</summary>
    private const string Hut = "object_lair_grass";

    private const string Burrow = "object_lair_steppe", UpgradeButton = "icon_level_aufstieg", BreedButton = "icon_breeding_orange";

    [Fact]
    public void A_shelter_is_upgraded_at_the_price_of_the_day_and_keeps_its_stage_in_the_warehouse()
    {
        game.Start(player => player.Level(9).Coins(1000).Cleared().Watered()
            .Furnished(MeadowX, MeadowY, "animal_rabbit").Place(Hut, 31, 44));
        game.RunEvent(new Discount(DiscountKind.EnclosureObjectUpgrade, 80));
        OpenMenu(Hut);
        Assert.True(game.Shows("Stage 0 of 3"));
        game.Click(UpgradeButton);
        game.Until(() => game.Shows("A cosier shelter?"), "the question");
        game.Answer("Yes");
        Assert.Equal(500, game.Balance());
        game.Run(4);
        game.Picture("lair-upgrading");

        game.Pass(TimeSpan.FromMinutes(30));
        game.Restart();
        game.Run(4);
        game.ClickPin(game.Thing(Hut));
        game.Run(2);
        OpenMenu(Hut);
        game.PictureOfProducts("lair-menu");
        Assert.True(game.Shows("Stage 1 of 3"));
        game.Click("HelpButton");
        game.Until(() => game.Host.World.Find<TipWindow>() is { IsOpen: true }, "the tip");
        game.Picture("lair-tip");
        Assert.True(game.Shows("Shelters"));
        for (var page = 0; page < 2; page++)
        {
            game.Player.Press(Key.Escape);
            game.Run(0.6);
        }

        OpenMenu(Hut);
        game.Click(Icons.ICON_BACK_TO_INVENTORY);
        game.OpenWarehouse();
        game.PictureOfProducts("lair-stored");
        Assert.True(game.Shows("1/3"));
        game.Player.Press(Key.Escape);
        Assert.Equal(1, game.Build(Hut, 31, 44).GetModule<UpgradeModule>()!.CurrentStage);
    }

    [Fact]
    public void A_shelter_leads_to_a_breeding_tells_how_it_stands_and_stays_with_the_pair()
    {
        game.Start(player => player.Level(9).Cleared().Watered().Furnished(MeadowX, MeadowY, "animal_rabbit", "animal_rabbit")
            .Place(Hut, 31, 44).Place("enclosure_steppe_small", 28, 24).Extended((0, 8)).Place(Burrow, 30, 30));
        var nursery = new Nursery();
        ServiceLocator.RegisterSingleton<IBreedingManager, Nursery>(singleton: nursery);
        var slot = nursery.BreedingSlots[^1];

        foreach (var cleaning in (int[])[600, 0])
        {
            slot.CleaningTime = In(cleaning);
            OpenMenu(Hut);
            game.Click(BreedButton);
        }
        Assert.Equal(["NoFreeSlots", "window 1", "selected 1"], nursery.Asked);

        nursery.Asked.Clear();
        slot.CurrentBreeding = new() { EnclosureId = EnclosureOf(Hut).Data.Id, BreedingTime = In(300) };
        game.Run(4);
        game.Picture("lair-breeding");
        Assert.Equal(("accelerate_breeding_pin", null), (PinOf(Hut), PinOf(Burrow)));
        game.ClickPin(game.Thing(Hut));
        OpenMenu(Hut);
        game.PictureOfProducts("lair-breeding-menu");
        Assert.False(game.CanClick(Icons.ICON_BACK_TO_INVENTORY) || game.CanClick(Icons.ICON_SELL_FROM_PARK));
        game.Click("icon_fast_forward");
        game.Pass(TimeSpan.FromMinutes(5));
        game.Run(4);
        Assert.Equal("breeding_finished_pin", PinOf(Hut));
        game.ClickPin(game.Thing(Hut));
        Assert.Equal(["accelerate 1", "accelerate 1", "finish 1"], nursery.Asked);

        slot.CurrentBreeding = new() { EnclosureId = EnclosureOf(Burrow).Data.Id, BreedingTime = In(300) };
        game.Run(4);
        Assert.Equal((null, "accelerate_breeding_pin"), (PinOf(Hut), PinOf(Burrow)));
        var shrinking = new RemoveEnclosureExtensionInputMode(EnclosureOf(Burrow).Owner, Cell.GetCell(28, 32));
        game.Service<IInputManager>().StartInputMode(shrinking);
        game.Run(1);
        Assert.False(game.CanClick("ConfirmButton"));
        slot.CurrentBreeding = null;
        Assert.True(shrinking.ValidateEnclosureObjectRemoval());
        game.Click("CancelButton");
    }

    private static EpochTime In(int seconds) => new(EpochTime.NOW().ToLong() + seconds);

    private EnclosureDataProvider EnclosureOf(string lair) =>
        game.Thing(lair).GetModule<EnclosureObjectDataProvider>()!.Container!.DataProvider;

    private string? PinOf(string lair) => TestGame.PinOf(game.Thing(lair))?.PinType;

    private void OpenMenu(string lair)
    {
        game.Click(game.Thing(lair));
        game.Run(0.6);
    }

    /// <summary>Has a locked slot and an open one, and notes what it is asked for.</summary>
    private sealed class Nursery : IBreedingManager, IBreedingValidationHelper
    {
        private readonly List<VOBreedingSlot> slots = [new() { Locked = true }, new()];

        public List<string> Asked { get; } = [];
        public IReadOnlyList<VOBreedingSlot> BreedingSlots => slots;
        public IBreedingValidationHelper ValidationHelper => this;

        public bool IsAnimalBreeding(MongoId animalID) => false;

        public void ShowBreedingSlotsWindow(VOBreedingSlot? selected) { }

        public void ShowBreedingWindow(EnclosureDataProvider enclosure, VOBreedingSlot slot, bool fromSelection, bool fromLair) =>
            Note("window", slot);

        public void SetSelectedBreedingSlot(VOBreedingSlot slot) => Note("selected", slot);

        public void AccelerateBreeding(VOBreedingSlot slot) => Note("accelerate", slot);

        public void FinishBreeding(VOBreedingSlot slot, bool goToMenu) => Note("finish", slot);

        public void ShowReasonPopup(
            BreedingImpossibleReason reason, EnclosureDataProvider? targetEnclosure, IReadOnlyList<AnimalDataProvider>? animals,
            bool multiSpecies, VOBreedingSlot? targetSlot, bool fromSelection, bool fromLair) => Asked.Add($"{reason}");

        private void Note(string wish, VOBreedingSlot slot) => Asked.Add($"{wish} {slots.IndexOf(slot)}");
    }
}
