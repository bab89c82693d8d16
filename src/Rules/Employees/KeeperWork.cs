using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Rules.Employees;

/// <summary>What it brings when somebody of the staff looks after animals.</summary>
/// <param name="home">Where they live.</param>
/// <param name="modifiers">What holds for the player.</param>
/// <param name="constants">The game's numbers by their names.</param>
public sealed class KeeperWork(ICaredHome home, ActiveModifiers modifiers, Func<string, double> constants)
{
    /// <summary>He meets a need of all animals in an enclosure, with what stands ready there for it.</summary>
    /// <param name="need">Such as "food".</param>
    /// <returns>The experience for his work log, and what is counted.</returns>
    public (int Xp, Tally[] Counted) LookAfterAll(string need)
    {
        var deed = new CareDeed(home, home.Animals, need, PriceOptionType.Free, constants);
        if (home.ObjectFor(need) is not { Thing.Charges: > 0 } used)
            return (WithBonuses(deed.PlainXp, need, home.Animals), deed.CountedForStaff());

        used.Thing.Charges--;
        return (WithBonuses(deed.XpThrough(used), need, home.Animals), deed.CountedThrough(used));
    }

    /// <summary>She meets a need of one patient.</summary>
    /// <param name="need">Such as "pet_rehab".</param>
    /// <returns>The experience for her work log, and what is counted.</returns>
    public (int Xp, Tally[] Counted) Nurse(ICaredAnimal patient, string need)
    {
        var deed = new CareDeed(home, [patient], need, PriceOptionType.Free, constants);
        return (WithBonuses(deed.PlainXp, need, [patient]), deed.CountedForStaff());
    }

    /// <summary>He takes along the experience that lies at a trough, toy or bath.</summary>
    /// <param name="need">What that serves.</param>
    /// <returns>What is left of it for his work log, with all bonuses.</returns>
    public int Collect(ICharged thing, string need)
    {
        var xp = WithBonuses(thing.Xp, need, home.Animals);
        thing.Xp = 0;
        return xp;
    }

    private int WithBonuses(int xp, string need, IEnumerable<ICaredAnimal> animals) =>
        CareReward.Of(xp, need, home, animals, home.Type, modifiers, constants).Total;
}
