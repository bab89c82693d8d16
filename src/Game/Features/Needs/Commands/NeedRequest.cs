using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs.Commands;

/// <summary>The base of what the player pays for to meet a need. Nothing is taken for one that no longer waits.</summary>
public abstract class NeedRequest(IBasePrice? price, long amount = 1) : BasePaymentRequest(price, amount)
{
    /// <summary>The timer of the need; none if its owner has left the park.</summary>
    protected abstract NeedModule? Need { get; }

    /// <summary>What it costs to have a need met without doing the work.</summary>
    public static VOPrice PriceAtOnce(NeedType need)
    {
        var option = ServiceLocator.GetService<IPaymentManager>().GetBuyOption(NeedPrices.AtOnce(need.Key));
        return new(option.Amount, option.Currency);
    }

    protected override void OnValidatePriceSuccess()
    {
        if (Need.IsWaiting(CommandName)) base.OnValidatePriceSuccess();
    }
}
