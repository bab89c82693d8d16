/*
 * Turns each deed of care into a met need, a payment where one is due, experience and a statistic.
 * Commands for whole enclosures go through LookAfter or Skip, those for single patients of the
 * hospital through Nurse or PayForSkipping. Meet, on the home or the patient, refuses if the need
 * isn't due, and it comes before experience is credited. Care that is done earns experience with
 * the player's modifiers, care that is skipped only the plain amount.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Needs;

/// <summary>The player feeds his animals, cleans up after them and plays with them, or pays to have it done at once.</summary>
internal sealed class Caring(Homes homes, Payments payments, PlayerModifiers modifiers, GameConstants constants) : IFeature
{
    [Command]
    public void PlayWithAnimals(Player player, string instanceId) => LookAfter(player, homes.Of(player, instanceId), "play");

    [Command]
    public void CleanEnclosure(Player player, string instanceId) => LookAfter(player, homes.Of(player, instanceId), "care");

    [Command]
    public void FeedEnclosure(Player player, string instanceId, PriceOptionType foodType, Price pricePayed)
    {
        // The price is worked out from the animals that live there now, and the same food type
        // then goes into the deed that is rewarded.
        var home = homes.Of(player, instanceId);
        Pay(player, NeedPrices.OfHelping(home.Animals, "food", foodType), pricePayed);
        LookAfter(player, home, "food", foodType);
    }

    [Command]
    public void AcceleratePlaying(Player player, string instanceId, Price pricePayed) => Skip(player, pricePayed, instanceId, "play");

    [Command]
    public void AccelerateCleaning(Player player, string instanceId, Price pricePayed) => Skip(player, pricePayed, instanceId, "care");

    [Command]
    public void AccelerateFeeding(Player player, string instanceId, Price pricePayed) => Skip(player, pricePayed, instanceId, "food");

    [Command]
    public void SatisfyAnimalNeed(Player player, List<string> animalInstanceIds, string needType)
    {
        // Only these three are free. Without this check a client could name "food_rehab" or a
        // doctor's need here and have it met without paying.
        if (needType is not ("care_rehab" or "pet_rehab" or "play_rehab")) throw new Refusal($"{needType} isn't met by hand.");
        foreach (var (patient, home) in animalInstanceIds.Select(id => homes.Patient(player, id)))
            Nurse(player, home, patient, needType, PriceOptionType.Free);
    }

    [Command]
    public void SatisfyAnimalNeedPayed(
        Player player, string animalInstanceId, PriceOptionType needQuality, string needType, Price pricePayed)
    {
        // Food for patients passes in any quality, even Free. A doctor's need passes only if the
        // quality isn't Free, and other needs are refused.
        if (needType != "food_rehab" && (!CareRound.DoctorNeeds.Contains(needType) || needQuality == PriceOptionType.Free))
            throw new Refusal($"There is nothing {needQuality} for {needType}.");
        var (patient, home) = homes.Patient(player, animalInstanceId);
        Pay(player, NeedPrices.OfHelping([patient], needType, needQuality), pricePayed);
        Nurse(player, home, patient, needType, needQuality);
    }

    [Command]
    public void AccelerateAnimalNeedRehab(Player player, string animalInstanceId, string needType, Price pricePayed)
    {
        var (patient, home) = homes.Patient(player, animalInstanceId);
        // With heals false only the time of the next need is set and Patients.Treat isn't called,
        // so buying a need off doesn't count as treatment.
        patient.Meet(needType, heals: false);
        PayForSkipping(player, pricePayed, home, [patient], needType);
    }

    private void LookAfter(Player player, Home home, string need, PriceOptionType option = PriceOptionType.Free)
    {
        // Meet throws if nobody waits for the need, which keeps a repeated call from earning
        // experience twice.
        home.Meet(need);
        Reward(player, Deed(home, home.Animals, need, option));
    }

    private void Nurse(Player player, Home home, Resident patient, string need, PriceOptionType option)
    {
        patient.Meet(need);
        Reward(player, Deed(home, [patient], need, option));
    }

    private void Skip(Player player, Price shown, string enclosureId, string need)
    {
        var home = homes.Of(player, enclosureId);
        home.Meet(need);
        PayForSkipping(player, shown, home, home.Animals, need);
    }

    private void PayForSkipping(Player player, Price shown, Home home, IReadOnlyList<ICaredAnimal> animals, string need)
    {
        // The price depends on the need alone, not on how many animals have it. What the client
        // has shown is handed over to be compared with it.
        payments.TakeAgreed(player, payments.GetBuyOption(NeedPrices.AtOnce(need)), shown);
        var deed = Deed(home, animals, need, CareDeed.OptionAtOnce(need));
        // PlainXp leaves out the modifiers that Reward asks for, so events and the premium account
        // add nothing to skipped care.
        Credit(player, deed, deed.PlainXp);
    }

    private void Pay(Player player, (long Amount, Currency Currency) price, Price shown) =>
        payments.TakeAgreed(player, new BalancePrice(price.Amount, price.Currency), shown);

    private void Reward(Player player, CareDeed deed) => Credit(player, deed, deed.Reward(modifiers.For(player)).Total);

    private static void Credit(Player player, CareDeed deed, int xp)
    {
        // Only experience grows here. The level stays as it is until the client sends LevelUp,
        // which checks this sum.
        player.Get<Experience>().Xp += xp;
        player.Get<PlayerStatistics>().Raise(deed.Counted(player.Park.State.TemplateId));
    }

    /// <summary>
    /// The deed gets a way to look constants up by name, so the rules need not know GameConstants.
    /// </summary>
    private CareDeed Deed(Home home, IReadOnlyList<ICaredAnimal> animals, string need, PriceOptionType option) =>
        new(home, animals, need, option, name => constants[name]);
}
