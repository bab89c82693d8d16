namespace Halvorn.Fennic.Rules.Guilds.Donations;

/// <summary>What a guild collects for, as far as money goes.</summary>
/// <param name="Price">What it takes.</param>
/// <param name="Donated">What the members have given, with all bonuses.</param>
/// <param name="Redeemed">The guild has got it.</param>
public readonly record struct DonationGoal(long Price, long Donated, bool Redeemed)
{
    public bool Collects => !Redeemed && Donated < Price;

    public bool CanBeRedeemed => !Redeemed && Donated >= Price;

    /// <summary>The most that a member can still give.</summary>
    /// <param name="percent">What each donation counts at the moment: with a bonus, less is enough.</param>
    public long Room(int percent) => Collects ? ((Price - Donated) * 100 + percent - 1) / percent : 0;
}
