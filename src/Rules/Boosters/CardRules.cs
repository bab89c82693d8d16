namespace Halvorn.Fennic.Rules.Boosters;

/// <summary>How the cards of an opened pack are turned over.</summary>
/// <param name="Free">So many open by themselves; each further one takes a key.</param>
public readonly record struct CardRules(int Free)
{
    public bool TakesKey(int revealed) => revealed >= Free;

    /// <summary>The player may take what he has turned over. A pack can hold fewer cards than are free.</summary>
    public bool MayRedeem(int revealed, int cards) => revealed >= Math.Min(Free, cards);
}
