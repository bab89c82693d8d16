/*
 * Takes baby animals to adulthood by way of AdultTime, which is set for a baby and null for a
 * grown animal. GrowAnimalMany clears it once it has come, InstantGrowUp brings it forward to now
 * for a price, and ExtendBabyTimeMany puts it off for diamonds. These go through Babies, which
 * refuses the call if one of the animals is grown. CollectAnimalGrownReward comes last, as it
 * needs a time that has been cleared already.
 */
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Lets babies grow up: in time, sooner or later than that.</summary>
internal sealed class Nursery(Tables tables, GameConstants constants, Payments payments, PlayerModifiers modifiers) : IFeature
{
    private readonly Growing growing = new(name => constants[name]);
    /// <summary>
    /// Kept by species id, since the reward needs nothing else of the row.
    /// </summary>
    private readonly Dictionary<string, int> popularity =
        tables.Read<SpeciesRow>("species").ToDictionary(row => row.Id, row => row.Popularity);

    public BalancePrice GrowUpPrice(Player player) =>
        (BalancePrice)payments.GetBuyOption(Growing.InstantPrice).Less(modifiers.For(player).InstantGrowUp);

    [Command]
    public void GrowAnimal(Player player, string id) => GrowAnimalMany(player, [id]);

    [Command]
    public void GrowAnimalMany(Player player, string[] instanceIds)
    {
        // A baby whose time has not come refuses the call.
        foreach (var baby in Babies(player, instanceIds))
            baby.AdultTime = player.HasCome(baby.AdultTime!.Value) ? null : throw new Refusal("It is too young for that.");
    }

    [Command]
    public void CollectAnimalGrownReward(Player player, string id)
    {
        var animal = player.Park.AnimalWith(id);
        // A baby that has come of age is still one, and would be in the warehouse as well: it could come back for another reward.
        if (animal.AdultRewardGranted || animal.AdultTime is not null || !popularity.TryGetValue(animal.TemplateId, out var ofSpecies))
            throw new Refusal("There is no reward for this animal.");
        // Marks the animal as paid for, so that asking again is refused above.
        animal.AdultRewardGranted = true;
        player.Get<Experience>().Xp += growing.RewardXp(ofSpecies, animal.Level);
    }

    [Command]
    public void InstantGrowUp(Player player, string instanceId, Price pricePayed)
    {
        // Sets the time to now and not to null, so the animal is still a baby until GrowAnimal
        // clears it.
        Babies(player, [instanceId])[0].AdultTime = player.Now;
        payments.TakeAgreed(player, GrowUpPrice(player), pricePayed);
    }

    [Command]
    public void ExtendBabyTime(Player player, string instanceId, Price pricePayed) => ExtendBabyTimeMany(player, [instanceId], pricePayed);

    [Command]
    public void ExtendBabyTimeMany(Player player, string[] instanceIds, Price pricePayed)
    {
        var babies = Babies(player, instanceIds);
        // The price depends on how often each baby was put off before, so it is worked out before
        // the loop below raises those counts.
        var price = new BalancePrice(growing.ExtensionPrice(babies.Select(baby => baby.AdultTimeExtended)), Currency.Premium);
        payments.TakeAgreed(player, price.Less(modifiers.For(player).ExtendBabyTime), pricePayed);
        foreach (var baby in babies)
            (baby.AdultTime, baby.AdultTimeExtended) = (player.Now.AddSeconds(growing.ExtensionSeconds), baby.AdultTimeExtended + 1);
    }

    private static List<Animal> Babies(Player player, string[] ids)
    {
        // An id sent twice counts once, so a baby is not charged or extended double. All are
        // checked before a caller changes one.
        var babies = ids.Distinct().Select(player.Park.AnimalWith).ToList();
        return babies.TrueForAll(baby => baby.AdultTime is not null) ? babies : throw new Refusal("That is no baby.");
    }
}
