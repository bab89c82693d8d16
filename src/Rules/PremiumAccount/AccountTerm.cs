namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>What a player has paid for, and until when. All times are Unix seconds.</summary>
/// <param name="Tier">None if he has no premium account.</param>
/// <param name="End">Of the time that he has paid for, until it is noticed that it is over.</param>
/// <param name="LastChance">Until then the account goes on for nothing, and can be extended.</param>
public readonly record struct AccountTerm(string? Tier, long? End, long? LastChance)
{
    private const int Day = 86400, Grace = 7200;

    /// <summary>Whoever buys now extends an account that he has.</summary>
    public bool CanBeExtended => !string.IsNullOrEmpty(Tier) && (End ?? LastChance) is not null;

    public bool IsRunning(long now) => End >= now || LastChance >= now;

    public bool HasEnded(long now) => End < now;

    public bool HasLapsed(long now) => LastChance < now;

    /// <summary>Whole days.</summary>
    public int DaysLeft(long now) => (int)(Math.Max(0, (End ?? now) - now) / Day);

    /// <summary>Whoever buys this tier gives up another one that still runs.</summary>
    public bool IsGivenUpFor(string tier) => !string.IsNullOrEmpty(Tier) && End is not null && Tier != tier;

    /// <summary>The last chance begins.</summary>
    public AccountTerm Expired(long now) => this with { End = null, LastChance = now + Grace };

    public AccountTerm Lapsed() => this with { Tier = null, LastChance = null };

    /// <summary>More days of the same tier follow on those that are left; all else begins now.</summary>
    public AccountTerm Extended(string tier, int days, long now) =>
        new(tier, (tier == Tier && End >= now ? End.Value : now) + (long)days * Day, null);
}
