/*
 * Shows one list of rewards as a row and remembers its index, which a click hands to the popup
 * that lies above it in the scene. Show has to run before a click, since the index is 0 until
 * then.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>One of the lists of rewards that the player can choose.</summary>
public sealed class PaymentChoiceView : ViewModelBehavior
{
    private int place;

    public ListConfig Rewards = null!;

    public void Show(int index, IReadOnlyList<VOPaymentItemAmount> items)
    {
        place = index;
        Rewards.ShowRewards(items.SelectMany(static item => item.Actions));
    }

    [Operation]
    public void OnChoose() => Object.FindAbove<ChoosePaymentRewardsNotification>()!.Choose(place);
}
