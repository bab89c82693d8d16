/*
 * Books something bought or redeemed that waits for the player: first the diamonds, then the
 * actions of the granted rewards and of the chosen list. The payment's Choice has to be set before
 * execution, as the actions depend on it and it is reported along with them.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>The player takes what he has bought.</summary>
public sealed class FetchPaymentCommand : AbstractCommand, IUnasked
{
    private readonly VOUserPayment payment;
    private List<Dictionary<string, object?>> actionParams = [];

    public FetchPaymentCommand(VOUserPayment payment) => (this.payment, BatchCategory) = (payment, BatchType.Instant);

    public override string CommandName => "fetchPayment";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new(premiumAmount: payment.Amount));
        actionParams = payment.Actions.ExecuteAll();
        // A redeemed code has Payed false and must not reach OnReceived, which marks the player as
        // one who has paid.
        if (payment.Payed) PublisherServices.GetService<VevAravivaZazozed>().OnReceived(payment.PackageId);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("payment_id", payment.Id);
        data.Add("choice", payment.Choice);
        data.Add("action_params", actionParams);
    }
}
