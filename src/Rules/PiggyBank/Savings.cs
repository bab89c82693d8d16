namespace Halvorn.Fennic.Rules.PiggyBank;

/// <summary>What is in the piggy bank.</summary>
public static class Savings
{
    /// <summary>The constants by which both sides reckon.</summary>
    public const string Seconds = "piggy_bank_runtime_seconds", Most = "piggy_bank_max_amount", Percent = "piggy_bank_default_to_premium";

    /// <summary>Coins for each till that is emptied.</summary>
    private const int PerTill = 100;

    /// <returns>The coins after so many more tills.</returns>
    public static int Fill(int coins, int tills, int most) => (int)Math.Min(most, coins + (long)tills * PerTill);

    public static int DiamondsFor(int coins, int percent) => coins * percent / 100;
}
