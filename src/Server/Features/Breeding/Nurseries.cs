/*
 * Takes a pair through a place in the nursery, whose state sits on the slot: CurrentBreeding while
 * the pair waits, then CleaningTime until the next pair may start. BreedingStart checks the pair
 * and stores a seed, fodder and SkipWait change the running pair, and BreedingFinished draws with
 * that seed, hands out young or a consolation and frees the slot. Commands that cost something
 * check first, charge next and change the nursery last, so a refused check costs nothing.
 * PlayerStatistics carries the pity from one attempt to the next.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Breeding;
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Enclosures.Objects;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Breeding;

/// <summary>Lets pairs have young in the places of the nursery, and sells more of those.</summary>
internal sealed class Nurseries(
    BuildingKind buildings, AnimalKind animals, EnclosureObjectKind lairs, Homes homes, Births births, Payments payments,
    PlayerModifiers modifiers, GameConstants constants, ServerOptions options) : IFeature
{
    private readonly Fodder fodder = new(name => constants[name]);

    /// <returns>When the wait is over, and what the pair was given on its way.</returns>
    [Command]
    public object BreedingStart(Player player, string enclosureId, string maleId, string femaleId, string slotId, Price pricePayed)
    {
        var (slot, park) = (SlotWith(player, slotId), player.Park);
        var (male, female) = (park.AnimalWith(maleId), park.AnimalWith(femaleId));
        CheckPair(player, enclosureId, male, female, slot);

        var species = animals[male.TemplateId];
        payments.TakeAgreed(player, species.BreedingPrice, pricePayed);
        // Bonus and pity are stored as they stand at the start, and DrawYoung later passes them on
        // beside a chance worked out anew. The cast drops the fraction of the pity, so 7.9 is kept
        // as 7.
        slot.CurrentBreeding = new()
        {
            EnclosureId = enclosureId, MaleId = maleId, FemaleId = femaleId, Begun = player.Now,
            BreedingTime = player.Now.AddSeconds(modifiers.For(player).Lowered(Perk.BreedingTime, species.BreedingMinutes * 60)),
            BonusChance = ChanceOf(player, species, enclosureId).Bonus, Pity = (int)PityFor(player, species),
        };
        // The outcome hangs on this seed from now on, so finishing later or asking again brings no
        // new roll. Fodder can still help, because it moves the chance that the roll is held
        // against.
        player.Get<BreedingDice>().Seeds[slotId] = options.Luck.Next();
        player.Get<PlayerStatistics>().Raise(Tallies.BreedingStarted());
        return new { slot.CurrentBreeding.BreedingTime, slot.CurrentBreeding.BonusChance, slot.CurrentBreeding.Pity };
    }

    /// <summary>The young wait in the warehouse. The parents rest, and their place is cleaned.</summary>
    [Command]
    public object BreedingFinished(Player player, string slotId)
    {
        var (slot, pair) = Breeding(player, slotId);
        if (!player.HasCome(pair.BreedingTime)) throw new Refusal("The young are not there yet.");

        // CheckPair let only two of the same template start, so the father's species stands for
        // both. Both parents must still be in the park here.
        var species = animals[player.Park.AnimalWith(pair.MaleId).TemplateId];
        var babies = DrawYoung(player, slotId, pair, species);
        // Raised only after the draw, which therefore reads the streak and the pity as they were
        // before this birth or failure.
        if (babies.Count > 0) player.Get<PlayerStatistics>().Raise(Tallies.Bred(species.Id, player.Park.State.TemplateId, babies.Count));
        else Comfort(player, species);

        // Parents and place start from the same number of seconds, but only the cleaning of the
        // place goes through the BreedingCooldown perk.
        var rest = species.BreedingCooldownMinutes * 60;
        foreach (var parent in (string[])[pair.MaleId, pair.FemaleId])
            player.Park.AnimalWith(parent).BreedingCooldown = player.Now.AddSeconds(rest);
        (slot.CurrentBreeding, slot.CleaningTime) =
            (null, player.Now.AddSeconds(modifiers.For(player).Lowered(Perk.BreedingCooldown, rest)));
        // Building the answer also puts the young into the stock, one product each. ToList makes
        // that happen here and just once; a lazy sequence would add them whenever it was read.
        return new
        {
            Success = babies.Count > 0,
            Babies = babies.Select(baby => new
            {
                ProductId = player.Get<Stock>().Add(baby.Product, 1, player.Now, info: baby.Info).Id, ProductTemplateId = baby.Product,
                Level = Math.Max(1, baby.Info.Level), baby.Info.IsShiny,
            }).ToList(),
        };
    }

    /// <summary>
    /// Ordinary fodder is given once per pair, premium fodder as often as the player pays. Neither
    /// changes the chance here: the pair only keeps count, and DrawYoung turns the counts into a
    /// gain.
    /// </summary>
    [Command]
    public void UseBreedingFodder(Player player, string slotId, bool premium, Price pricePayed)
    {
        var (_, pair) = Breeding(player, slotId);
        var species = animals[player.Park.AnimalWith(pair.MaleId).TemplateId];
        if (pair.DefaultFodderUsed && !premium) throw new Refusal("They have had their fodder.");

        // The price of premium fodder depends on the portions already given, so the first is
        // priced with 0 and the second with 1. The count may go up only after the payment.
        var price = premium
            ? new BalancePrice(fodder.FinePrice(species.PremiumFodderPrice, pair.UsedPremiumFodderAmount), Currency.Premium)
            : new BalancePrice(species.FodderPrice);
        payments.TakeAgreed(player, price.Less(modifiers.For(player).BreedingFodder), pricePayed);
        if (premium) pair.UsedPremiumFodderAmount++;
        else pair.DefaultFodderUsed = true;
    }

    /// <summary>
    /// Moves the end of the wait to now, so that BreedingFinished accepts the pair at once; the
    /// seed and the chance stay as they are.
    /// </summary>
    [Command]
    public void AccelerateBreeding(Player player, string slotId, Price pricePayed)
    {
        var (_, pair) = Breeding(player, slotId);
        pair.BreedingTime = SkipWait(player, "accelerate_breeding_base", pair.BreedingTime, pricePayed);
    }

    [Command]
    public void AccelerateBreedingSlotCleaning(Player player, string slotId, Price pricePayed)
    {
        var slot = SlotWith(player, slotId);
        slot.CleaningTime = SkipWait(player, "refresh_breeding_slot_base", slot.CleaningTime, pricePayed);
    }

    [Command]
    public void RefreshAnimal(Player player, string animalId, Price pricePayed)
    {
        var animal = player.Park.AnimalWith(animalId);
        animal.BreedingCooldown = SkipWait(player, "refresh_animal_base", animal.BreedingCooldown, pricePayed);
    }

    /// <param name="slotId">The client's name for the new one.</param>
    /// <param name="templateId">Which one it is.</param>
    [Command]
    public void UnlockBreedingSlot(Player player, string slotId, string templateId, Price pricePayed)
    {
        var (nursery, level) = (NurseryOf(player), player.Get<Experience>().Level);
        var slots = nursery.BreedingSlots!;
        // A place that is open from the start has no price and fails the pattern, as does an
        // unknown template. The client picks the id, so it must be well formed and not taken, and
        // each template can be opened once.
        if (buildings.FindSlot(nursery, templateId) is not { Price: BalancePrice usual } place
            || slots.Exists(open => open.TemplateId == templateId || open.Id == slotId) || !ObjectId.IsValid(slotId))
            throw new Refusal($"The place \"{templateId}\" is not for sale.");

        var sale = new SlotSale(place.Level, name => constants[name]);
        if (!sale.IsOpenAt(level)) throw new Refusal("The level is too low.", PaymentFailure.Level);
        // Only the amount is worked out from the player's level; the currency stays that of the
        // table.
        payments.TakeAgreed(player, usual with { Amount = sale.PriceAt(level, usual.Amount) }, pricePayed);
        slots.Add(new() { Id = slotId, TemplateId = templateId });
    }

    /// <summary>
    /// Throws for the first thing that stands in the way and changes nothing, so it can run before
    /// the payment.
    /// </summary>
    private void CheckPair(Player player, string enclosureId, Animal male, Animal female, BreedingSlot slot)
    {
        var (park, pair) = (player.Park, (Animal[])[male, female]);
        if (male.TemplateId != female.TemplateId || pair.Any(animal => animal.EnclosureInstanceId != enclosureId))
            throw new Refusal("They are no pair.");
        // An animal without a cooldown counts as rested.
        if (pair.Any(animal => !HasCome(player, animal.BreedingCooldown))) throw new Refusal("They are still resting.");

        var stage = animals[male.TemplateId].LairStage;
        var lair = park.Seen<EnclosureObject>().FirstOrDefault(thing => thing.EnclosureInstanceId == enclosureId && lairs.IsLair(thing));
        // A missing lair is passed on as a null stage. The place is free when no pair is in it and
        // its cleaning is over or was never set, and the last argument tells whether another pair
        // already breeds in this enclosure.
        var courtship = new Courtship(
            lair?.UpgradeStage,
            [.. pair.Select(animal => new Mate(animal.Gender == Gender.Male, HasCome(player, animal.AdultTime), stage))],
            slot.CurrentBreeding is null && HasCome(player, slot.CleaningTime), park.HasPairIn(enclosureId));
        if (courtship.Obstacle != BreedingImpossibleReason.None) throw new Refusal($"They can't breed: {courtship.Obstacle}.");
    }

    /// <returns>None if nothing has come of it.</returns>
    private IReadOnlyList<Births.Baby> DrawYoung(Player player, string slotId, BreedingProcess pair, SpeciesRow species)
    {
        // The seed is taken out as it is used, so the next pair in this slot needs its own. A slot
        // without one draws from seed 0.
        var seeds = player.Get<BreedingDice>().Seeds;
        var dice = new Random(seeds.GetValueOrDefault(slotId));
        seeds.Remove(slotId);
        var chance = ChanceOf(player, species, pair.EnclosureId).WhileBreeding(
            pair.BonusChance, pair.Pity, fodder.Gain(species.BreedingChance, pair.DefaultFodderUsed, pair.UsedPremiumFodderAmount));
        // The first roll decides success, and the same dice go on to Births. A roll of 40 fails
        // against a total of 35 but succeeds once fodder has brought it to 45.
        return dice.Next(100) < chance.Total ? births.Draw(player, dice, pair, species) : [];
    }

    /// <summary>
    /// Used both at the start, for the bonus that is stored, and at the end, for the draw. Each
    /// time it looks at the enclosure, the modifiers and the pity of that moment.
    /// </summary>
    private PairChance ChanceOf(Player player, SpeciesRow species, string enclosureId)
    {
        var home = homes.Of(player, enclosureId);
        return new BreedingChances(name => constants[name], modifiers.For(player))
            .Of(species.BreedingChance, species.EnclosureType, home.Type, home.IsBuffed, PityFor(player, species));
    }

    private void Comfort(Player player, SpeciesRow species)
    {
        // The pity is read here, before the consolation's own tallies are raised below.
        var comfort = new Consolation(
            species.Id, species.EnclosureType, species.BreedingMinutes * 60, species.BreedingChance, PityFor(player, species),
            modifiers.For(player));
        player.Get<Experience>().Xp += comfort.Xp;
        player.Get<PlayerStatistics>().Raise(comfort.Counted);
    }

    /// <summary>What failures have left behind.</summary>
    private static float PityFor(Player player, SpeciesRow species) =>
        (float)player.Get<PlayerStatistics>()[species.Id + StatisticTypes.TYPE_ANIMAL_BREEDING_BONUS];

    /// <summary>Each hour that has begun is paid.</summary>
    /// <returns>Now, when it is over.</returns>
    private DateTimeOffset SkipWait(Player player, string option, DateTimeOffset? end, Price pricePayed)
    {
        if (end is not { } due) throw new Refusal("There is nothing to wait for.");
        var hour = payments.GetBuyOption(option);
        // Counted in whole seconds, so 90 minutes left give 5400. The end itself is not changed
        // here: the caller must store the returned time.
        var left = due.ToUnixTimeSeconds() - player.Now.ToUnixTimeSeconds();
        payments.TakeAgreed(player, new BalancePrice(BuildTimes.PriceToFinish(hour.Amount, left), hour.Currency), pricePayed);
        return player.Now;
    }

    /// <summary>
    /// No time at all means that there is nothing to wait for, so it counts as come.
    /// </summary>
    private static bool HasCome(Player player, DateTimeOffset? time) => time is not { } due || player.HasCome(due);

    /// <summary>
    /// A nursery still under construction has a CompletionTime and is passed over. The pattern also
    /// ensures that BreedingSlots is there, on which the callers' null-forgiving marks rely.
    /// </summary>
    private static Building NurseryOf(Player player) =>
        player.Park.Buildings.Find(building => building is { BreedingSlots: not null, CompletionTime: null })
        ?? throw new Refusal("There is no nursery in the park.");

    private static BreedingSlot SlotWith(Player player, string id) =>
        NurseryOf(player).BreedingSlots!.Find(slot => slot.Id == id) ?? throw new Refusal($"The nursery has no place \"{id}\".");

    /// <summary>
    /// The pair is the object in the slot itself, not a copy, so what callers change on it stays in
    /// the park.
    /// </summary>
    private static (BreedingSlot Slot, BreedingProcess Pair) Breeding(Player player, string slotId) =>
        SlotWith(player, slotId) is { CurrentBreeding: { } pair } slot ? (slot, pair) : throw new Refusal("Nobody is breeding there.");
}
