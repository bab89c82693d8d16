/*
 * Is fulfilled by the event alone, whichever offer came or went.
 */
using Halvorn.Fennic.Economy.SpecialOffers;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The special offer has changed.</summary>
public class SpecialOffersChangedCondition : VOCondition
{
    public override string GetTaskText() => "";

    protected override void Init() => ListenTo<SpecialOfferChangedMessage>(message =>
    {
        // It sets 1 and doesn't add, so further changes leave it at 1.
        if (message.Sender is ISpecialOffersManager) Progress = 1;
    });

    protected override long CalcProgress() => 0;
}
