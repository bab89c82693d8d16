namespace Halvorn.Fennic.Rules.Economy;

/// <summary>An event may end while a player is asked whether he pays, and he may think about it for a while.</summary>
public static class AgreedPrice
{
    /// <summary>How long he can say yes to the event's price.</summary>
    public static readonly TimeSpan HoldsFor = TimeSpan.FromMinutes(10);
}
