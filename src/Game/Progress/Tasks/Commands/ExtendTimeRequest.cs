/*
 * Sells a fixed number of extra seconds for a running challenge. Offer shows the price and hands
 * the request to the payment manager once the player confirms. ExecuteCommand moves the expiration
 * time forward, and RevertExecution moves it back by the same amount, so the two must stay mirror
 * images.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Buys more time for a challenge.</summary>
public sealed class ExtendTimeRequest(IPrice price, ITask task) : BasePaymentRequest(price)
{
    public const int EXTEND_SECONDS = ChallengeTime.Seconds;

    /// <summary>At today's price.</summary>
    public ExtendTimeRequest(ITask task)
        : this(new VOPrice((long)ServiceLocator.GetService<IGameConstants>().GetNumber(ChallengeTime.Price), Currency.Premium), task) { }

    public override string CommandName => "buyChallengeTime";

    /// <summary>Asks the player.</summary>
    public void Offer() => ShowConfirmationPopup(
        Loca.Get("popup_extend_challenge_time_title"),
        Loca.Get("popup_extend_challenge_time_text", "amount", StringUtils.FormatNumber(price.Amount)),
        _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(this), "icon_fast_forward");

    /// <summary>
    /// The challenge can run out while the popup is open. A task without a time limit has null as
    /// SecondsLeft, which makes the comparison false as well.
    /// </summary>
    protected override bool IsStillPossible =>
        task.SecondsLeft > 0 && ServiceLocator.GetService<ITaskManager>().GetStartedTasks().Contains(task);

    protected override string WordsIfTooLate => "popup_challenge_already_expired";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Move(EXTEND_SECONDS);
    }

    protected override bool RevertExecution()
    {
        Move(-EXTEND_SECONDS);
        return true;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("task_instance_id", task.Id);
    }

    /// <summary>
    /// The task must have an expiration time. Its push notification is reset after the shift, in
    /// both directions, so that it does not keep to the former end.
    /// </summary>
    private void Move(int seconds)
    {
        task.ChallengeExpirationTime!.Add(seconds);
        ServiceLocator.GetService<ITaskManager>().ResetTaskPushNotification(task);
    }
}
