namespace Halvorn.Fennic.Economy;

/// <summary>A gain on its way. It is booked once, by whoever comes first: its effect, or the end of the scene that shows it.</summary>
public sealed class PendingCredit(Action<PendingCredit> book, BalanceChange change)
{
    private bool booked;

    public BalanceChange Change => change;

    public void Apply()
    {
        if (booked) return;
        booked = true;
        book(this);
    }
}
