/*
 * Shows one first-purchase present. Its id is also the translation key of the title, while the
 * text is the same for each present. The single action is wrapped in a list to fit ShowRewards.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Shows the present that comes with the first purchase.</summary>
public sealed class FirstPaymentItemNotification : AbstractNotification<FirstPaymentItemNotificationData>
{
    public ListConfig Rewards = null!;

    protected override void ProcessData(FirstPaymentItemNotificationData data)
    {
        (Frame.Title, Content!.Content) = (Loca.Get(data.Item.Id), Loca.Get("first_payment_item_text"));
        Rewards.ShowRewards([data.Item.Action]);
    }
}
