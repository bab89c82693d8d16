namespace Halvorn.Fennic.Rules.PremiumAccount;

/// <summary>A card that is full brings a coin.</summary>
public static class StampCard
{
    public const int Fields = 10;

    public static bool IsFull(int stamps) => stamps >= Fields;

    /// <summary>What is left for the next card.</summary>
    public static int AfterCoin(int stamps) => Math.Max(0, stamps - Fields);
}
