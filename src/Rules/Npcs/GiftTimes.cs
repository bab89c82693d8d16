namespace Halvorn.Fennic.Rules.Npcs;

/// <summary>How long a guest takes for a gift, in seconds.</summary>
/// <param name="Cooldown">For his first one.</param>
/// <param name="Step">What each further one takes longer.</param>
/// <param name="Cap">None takes longer than this.</param>
public readonly record struct GiftTimes(int Cooldown, int Step, int Cap)
{
    /// <param name="gifts">How many he has brought.</param>
    public int WaitAfter(int gifts) => (int)Math.Min(Cap, Cooldown + (long)gifts * Step);

    /// <summary>From the moment that he is placed. Who is new has a gift with him.</summary>
    /// <param name="isNew">He has never been placed before.</param>
    /// <param name="giftsBefore">What the warehouse remembers of him.</param>
    public int FirstWait(bool isNew, int giftsBefore) => isNew ? 0 : WaitAfter(giftsBefore);
}
