/*
 * Brings an animal into an enclosure or the warehouse and carries its state across the stay there.
 * GetUserProductInfo writes its clocks as seconds left, and Restore turns these back into points
 * in time counted from now, so the two must change together. MoveInto and RemoveEntityCommand keep
 * the container of the enclosure in step with where the animal is. ValidateAnimalRemoval merely
 * names a reason; the callers act on it.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Animals;

/// <content>How it comes into an enclosure, and what it takes along when it leaves.</content>
public partial class AnimalDataProvider
{
    public enum AnimalRemovalReason { None = 0, Baby = 1, Breeding = 2, BreedingCooldown = 3 }

    public virtual GameEntity? EnclosureEntity { get; set; }

    /// <summary>
    /// None while it has no enclosure, which callers must expect.
    /// </summary>
    public EnclosureContainerModule? Home => EnclosureEntity?.GetModule<EnclosureContainerModule>();

    /// <summary>It is again what it was when it went into the warehouse. Its clocks go on from now.</summary>
    /// <param name="stored">None for a plain one.</param>
    public void Restore(AnimalUserProductInfo? stored)
    {
        // GetUserProductInfo gives null for a plain animal, so an empty record stands in. Level 1
        // is stored as 0 and comes back as 1 through Math.Max.
        stored ??= new();
        var now = EpochTime.NOW().ToLong();
        (Data.IsShiny, Data.IsRehab, Data.Health, Data.IsHealed) = (stored.IsShiny, stored.IsRehab, stored.Health, stored.IsHealed);
        (Data.Level, Data.AdultRewardGranted) = (Math.Max(1, stored.Level), !stored.IsBaby);
        Data.AdultTimeExtended = stored.AdultTimeExtended;
        Data.AdultTime = stored.IsBaby ? new(now + Growing.SecondsOnceBack(stored.AdultTimeLeft, Template.GrowDuration)) : null;
        // With 300 seconds left and now at 1000 it ends at 1300. With nothing left there is no
        // cooldown at all.
        Data.BreedingCooldown = stored.BreedingCooldownLeft > 0 ? new(now + stored.BreedingCooldownLeft) : null;

        var growth = Owner.GetModule<AnimalGrowthModule>()!;
        if (stored.IsBaby) growth.ChangeToBaby();
        else growth.RefreshRenderState();
        // Asked for last, because the change of looks above can put another figure in place. If
        // there is no figure yet, nothing is set.
        Figure?.Find<AnimalShiny>()?.IsShiny = stored.IsShiny;
    }

    /// <summary>From now on it eats, washes and plays with those who live there.</summary>
    public void MoveInto(EnclosureContainerModule home)
    {
        // It leaves the old container before it enters the new one, so the two never hold it at
        // once. Needs and charges come after that, when the newcomer is already registered.
        Home?.UnregisterContainedEntity(Owner);
        home.RegisterContainedEntity(Owner);
        home.Owner.GetModule<AnimalsInEnclosureTrackerModule>()?.AddedAnimal();
        foreach (var need in home.Owner.GetModules<EnclosureNeedModule>()) need.ResetNeed(addedAnimalToSharedEnclosure: home.MultiSpecies);
        foreach (var thing in home.GetContainedModules<EnclosureObjectChargeModule>()) thing.ValidateCharges();
    }

    /// <summary>What speaks against taking it away. Only breeding forbids it.</summary>
    public AnimalRemovalReason ValidateAnimalRemoval() => IsBreeding ? AnimalRemovalReason.Breeding
        : !Data.IsAdult ? AnimalRemovalReason.Baby
        : Data.IsResting ? AnimalRemovalReason.BreedingCooldown
        : AnimalRemovalReason.None;

    /// <returns>The stack that has taken it; none if it is not the player's to take.</returns>
    public IUserProduct? MoveToWarehouse()
    {
        var (entity, stack) = (Owner, (IUserProduct?)null);
        // The subscription lasts only as long as the commit, so the message must arrive while that
        // runs; otherwise the result stays null. Messages about other entities leave the stack as
        // it was.
        using (Bus.Subscribe<GameEntityRemovedMessage>(removed => stack = removed.GameEntity == entity ? removed.UserProduct : stack))
            CommitEntityRemoval(duplicateRemoval: false);
        return stack;
    }

    public override void RemoveDuplicate()
    {
        // While it breeds the call does nothing, and the caller is not told.
        if (!IsBreeding) base.RemoveDuplicate();
    }

    public override IUserProductInfo? GetUserProductInfo()
    {
        var cooldown = Data.BreedingCooldown?.GetRemainingSeconds() ?? 0;
        // Null stands for a plain animal. A time to grow up, level 2 or a cooldown is each enough
        // for a record, while level 1 alone is not.
        if (Data is { AdultTime: null, IsShiny: false, Level: <= 1, IsRehab: false, IsHealed: false } && cooldown == 0) return null;
        return new AnimalUserProductInfo
        {
            IsBaby = Data.AdultTime is not null, AdultTimeLeft = Growing.SecondsToKeep(Data.AdultTime?.GetRemainingSeconds()),
            AdultTimeExtended = Data.AdultTime is null ? 0 : Data.AdultTimeExtended,
            BreedingCooldownLeft = cooldown, Level = Data.Level > 1 ? Data.Level : 0,
            IsShiny = Data.IsShiny, IsRehab = Data.IsRehab, Health = Data.Health, IsHealed = Data.IsHealed,
        };
    }

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateAnimalCommand(UpdateAction, this);

    /// <summary>
    /// Does more than build the command: it also takes the animal out of its enclosure and may
    /// raise a statistic. It should therefore run just once for a removal.
    /// </summary>
    protected override RemoveEntityCommand RemoveEntityCommand(bool duplicateRemoval)
    {
        Home?.UnregisterContainedEntity(Owner);
        // Only the default action can count as a discharge; a removal under another action raises
        // nothing.
        if (RemovalAction == DefaultRemovalAction && Healing.IsDischarge(Data.IsHealed, BaseParkManager.CurrentParkType))
            ServiceLocator.GetService<IStatistics>().Raise(Tallies.PatientTransported(TemplateName));
        return base.RemoveEntityCommand(duplicateRemoval);
    }
}
