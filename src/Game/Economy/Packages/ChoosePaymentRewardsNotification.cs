using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Lets the player choose one of several lists of rewards.</summary>
public sealed class ChoosePaymentRewardsNotification : AbstractNotification<ChoosePaymentRewardsNotificationData>
{
    public ListConfig Choices = null!;

    /// <param name="choice">Its place in the list.</param>
    public void Choose(int choice)
    {
        Data.UserPayment.Choice = choice;
        Close();
    }

    protected override void ProcessData(ChoosePaymentRewardsNotificationData data) => Choices.Show(
        [.. data.UserPayment.PaymentItemChoices.Index()],
        static (PaymentChoiceView row, (int Index, IReadOnlyList<VOPaymentItemAmount> Items) choice) =>
            row.Show(choice.Index, choice.Items));
}
