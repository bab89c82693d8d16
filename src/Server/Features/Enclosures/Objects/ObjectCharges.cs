/*
 * Keeps the charges and the experience that lie on an enclosure object. Charging takes the payment
 * and sets the charges; each use meets a need, spends one charge and adds experience to the
 * object's record; collecting turns that into the player's experience and empties it. Both ways of
 * use, for a whole home and for one patient, end in Use, and each command finds its object and
 * home through Homes.
 */
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Needs;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Enclosures.Objects;

/// <summary>Troughs, toys and baths are filled, meet the animals' needs by themselves, and keep the experience for the player.</summary>
internal sealed class ObjectCharges(Homes homes, Payments payments, PlayerModifiers modifiers, GameConstants constants) : IFeature
{
    private readonly Charging charging = new(name => constants[name]);

    [Command]
    public void ChargeFeedingTrough(Player player, string instanceId, PriceOptionType foodType, Price pricePayed)
    {
        var (thing, home) = homes.Furnishing(player, instanceId);
        // The pattern also picks the first animal, so an empty home is refused before anything is
        // paid; its species is noted on the trough below.
        if (!thing.CareObject.Feeds || home.Animals is not [var first, ..]) throw new Refusal("Nobody would eat from that.");
        var (amount, currency) = NeedPrices.OfTrough(home, thing.Template.EnclosureType, foodType, charging);
        payments.TakeAgreed(player, new BalancePrice(amount, currency), pricePayed);

        var trough = thing.Record;
        (trough.Charges, trough.XpFactor) = (charging.FoodGain(foodType, thing.CareObject.Rehab), charging.XpFactor(foodType));
        trough.ChargedAnimalId = first.Species;
    }

    [Command]
    public void ChargeEnclosureObject(Player player, string instanceId, Price pricePayed)
    {
        var (thing, _) = homes.Furnishing(player, instanceId);
        if (thing.CareObject.Feeds) throw new Refusal("A trough takes food.");
        payments.TakeAgreed(player, thing.Template.ChargePrice, pricePayed);
        // The charges are set, not added: if the gain is 10, an object with 3 left has 10
        // afterwards, not 13.
        thing.Record.Charges = charging.Gain(thing.CareObject.Rehab);
    }

    [Command]
    public void EnclosureObjectUsed(Player player, string instanceId)
    {
        var (thing, home) = homes.Furnishing(player, instanceId);
        home.Meet(thing.NeedIn(home));
        Use(player, thing, home, home.Animals);
    }

    [Command]
    public void EnclosureObjectUsedRehab(Player player, string animalInstanceId, string enclosureObjectInstanceId)
    {
        var (thing, home) = homes.Furnishing(player, enclosureObjectInstanceId);
        // The animal must live in this home and be allowed the object's enclosure type; if either
        // fails, patient is null and the command is refused, as it is outside a hospital.
        var patient = home.Residents.FirstOrDefault(animal => animal.Id == animalInstanceId && animal.MayUse(thing.Template.EnclosureType));
        if (!home.IsHospital || patient is null) throw new Refusal($"No patient \"{animalInstanceId}\" could use that.");
        patient.Meet(thing.NeedIn(home));
        Use(player, thing, home, [patient]);
    }

    [Command]
    public void CollectEnclosureObjectXp(Player player, string instanceId)
    {
        var (thing, home) = homes.Furnishing(player, instanceId);
        if (thing.Record.Xp < 1) throw new Refusal("No experience lies there.");
        // The stored experience is only the base: CareReward works out the total from it with the
        // home, its animals and the player's modifiers as they are at collecting.
        player.Get<Experience>().Xp += CareReward.Of(
            thing.Record.Xp, thing.NeedIn(home), home, home.Animals, thing.Template.EnclosureType, modifiers.For(player),
            name => constants[name]).Total;
        // Cleared only after the reward was worked out from it; a second collecting is refused
        // until a use adds experience again.
        thing.Record.Xp = 0;
        player.Get<PlayerStatistics>().Raise(Tallies.XpPinCollected());
    }

    /// <summary>
    /// Refuses without a charge or if the object doesn't serve the need. With 1 charge left the use
    /// succeeds and leaves 0, so the next is refused.
    /// </summary>
    private void Use(Player player, Furnishing thing, Home home, IReadOnlyList<ICaredAnimal> animals)
    {
        var need = thing.NeedIn(home);
        if (thing.Record.Charges < 1 || !thing.Serves(need, home)) throw new Refusal($"\"{thing.Record.Id}\" can't be used.");
        var deed = new CareDeed(home, animals, need, PriceOptionType.Free, name => constants[name]);
        player.Get<PlayerStatistics>().Raise(deed.CountedThrough(thing.CareObject));
        thing.Record.Xp += deed.XpThrough(thing.CareObject);
        thing.Record.Charges--;
    }
}
