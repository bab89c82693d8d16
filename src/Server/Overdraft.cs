namespace Halvorn.Fennic.Server;

/// <summary>
/// Takes from what both sides let grow, such as a till, where the client may be a little ahead. What it takes too much stays as a debt
/// below zero, so that asking again and again brings nothing.
/// </summary>
internal static class Overdraft
{
    /// <param name="limit">How far the client may be ahead.</param>
    /// <param name="what">Names the stock in the refusal.</param>
    /// <returns>What is left.</returns>
    public static double Take(double stock, double amount, double limit, string what) =>
        stock - amount >= -limit ? stock - amount : throw new Refusal($"There is not that much {what}: {stock:0}, not {amount:0}.");
}
