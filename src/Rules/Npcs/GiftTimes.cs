namespace Halvorn.Fennic.Rules.Npcs;

/// <summary>How long a guest takes for a gift, in seconds.</summary>
/// <param name="Cooldown">For his first one.</param>
/// <param name="Step">What each further one takes longer.</param>
/// <param name="Cap">None takes longer than this.</param>
public readonly record struct GiftTimes(int Cooldown, int Step, int Cap)
{
    /// <summary>From the moment that he is placed; none if his record is to stay as it is.</summary>
    /// <param name="isNew">He has never been placed before.</param>
    /// <param name="giftsBefore">What the warehouse remembers of him, if anything.</param>
    public long? FirstWait(bool isNew, int? giftsBefore) => giftsBefore switch
    {
        null => isNew ? 0 : Cooldown,
        > 0 => Math.Min(Cap, Cooldown + (long)giftsBefore * Step),
        _ => null,
    };
}
