/*
 * Ends a breeding with the server and turns its answer into births or a consolation.
 * ExecuteCommand marks the slot as pending and notes the time, then ActionDone reads the answer,
 * runs Celebrate or Comfort, and lets the manager clean up the slot. The parent and the park are
 * looked up in the constructor, so the slot must still have its breeding when the command is made.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>The wait of a pair is over. The server says whether they have young, and those move in with them if there is room.</summary>
public sealed class BreedingFinishedCommand : AbstractCommand
{
    private readonly VOBreedingSlot slot;
    private readonly bool goToMenu;
    private readonly IBreedingManager manager = IBreedingManager.Current!;
    private readonly IInstanceManager instances = ServiceLocator.GetService<IInstanceManager>();
    private readonly IStatistics statistics = ServiceLocator.GetService<IStatistics>();

    /// <summary>The player may have travelled on when the answer comes.</summary>
    private readonly AnimalDataProvider? parent;
    private readonly string park;

    /// <summary>
    /// Taken when the command is executed, not when the answer comes, so the rest of the parents
    /// and the cleaning of the slot don't grow with the wait for the server.
    /// </summary>
    private EpochTime end = null!;

    /// <summary>Where the last popup leads.</summary>
    private NotificationDelegate? Next => goToMenu ? _ => manager.ShowBreedingSlotsWindow() : null;

    /// <param name="slot">Where they are.</param>
    /// <param name="goToMenu">What there is to say leads back to the nursery.</param>
    public BreedingFinishedCommand(VOBreedingSlot slot, bool goToMenu)
    {
        (this.slot, this.goToMenu) = (slot, goToMenu);
        (parent, park) = (manager.GetParent(slot.CurrentBreeding!), $"{instances.Own.ParkManager.ParkTemplate.Id}");
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "breedingFinished";

    public override void ActionDone(ExecutionBatchResult result)
    {
        var outcome = result.Data!.Read<FinishedResponse>()!;
        if (outcome.Success) Celebrate(outcome.Babies);
        else Comfort();
        // Must follow both outcomes: it takes the pair out of the slot and lifts CommandPending.
        // Without it FinishBreeding and StartBreeding would go on turning the slot away.
        manager.CleanUpBreeding(slot, end);
    }

    protected override void ExecuteCommand() => (slot.CommandPending, end) = (true, EpochTime.NOW());

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("slot_id", slot.Id);

    private void Celebrate(BreedingBabyData[] babies)
    {
        var products = ServiceLocator.GetService<IProductManager>();
        var plans = Array.ConvertAll(babies, baby =>
            products.GetTemplate(baby.ProductTemplateId).GetExtensionData<IConstructionPlan>()!);
        // The species of the first baby stands for all of them, in the popup and in the tally, so
        // a success needs at least one baby. Without a parent there is no family, and the babies
        // stay in the warehouse.
        var (species, family) = (plans[0].ObjectId, parent is null ? null : new Family(parent));
        // The family is still empty here. Its newborns are looked at when the popup closes, after
        // the loop below has placed them.
        Bus.Show(new ShowPopupMessage(
            this, typeof(AnimalBornNotification), null,
            new AnimalBornNotificationData([.. babies.Zip(plans, (baby, plan) =>
                new AnimalBornData(species, baby.Level, plan.VariantId, baby.IsShiny))]) { OnClose = _ => family?.ComeIntoView() }));
        foreach (var (index, baby) in babies.Index())
        {
            var newborn = new AnimalUserProductInfo
                { IsBaby = true, IsShiny = baby.IsShiny, Level = RewardAmounts.LevelOfBaby(baby.Level) };
            // Each baby enters the warehouse first, under the stack id that the server gave,
            // because TryPlaceBaby works from that stack.
            var stack = products.GetWarehouse()
                .AddProduct(baby.ProductTemplateId, 1, increaseXpCount: true, newborn, baby.ProductId);
            // The last baby alone carries Next, so that several refusals in a row lead to the
            // nursery once, after the final one.
            family?.TryPlaceBaby(stack, index == babies.Length - 1 ? Next : null);
        }
        statistics.Raise(Tallies.Bred(species, park, babies.Length));
    }

    private void Comfort()
    {
        if (parent is not { Template: var species, Product: { } product }) return;
        // Read before comfort.Counted is raised, so the consolation is reckoned from the count
        // without this failure.
        var before = statistics.GetStatValue(species.Id + StatisticTypes.TYPE_ANIMAL_BREEDING_BONUS);
        var comfort = new Consolation(
            $"{species.Id}", species.AllowedEnclosureType.GetKey(), species.BreedingDuration, species.BreedingChance, before,
            ModifierProvider.Current);
        ServiceLocator.GetService<IUserLevelProvider>().GrantXp(comfort.Xp, new Vector3(parent.Data.cell_x, 0, parent.Data.cell_y));
        statistics.Raise(comfort.Counted);
        Bus.Show(new ShowPopupMessage(
            this, typeof(StandardNotification), [new(Loca.Get("alert_button_ok"), Next)],
            new MultiplePossibleNotificationData
            {
                Title = Loca.Get("breeding_failed_title"), Icon = product.Skin,
                Content = Loca.Get("breeding_failed_text", "animal", product.Translation, "bonus", $"{comfort.Pity}"),
            }));
    }
}
