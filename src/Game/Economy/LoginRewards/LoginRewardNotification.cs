/*
 * Fills the login reward popup: title and text come from the translations, the list from the
 * reward's actions. It only shows them; collecting is left to the OnClose that LoginRewardManager
 * puts into the data.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>Welcomes a player who has come again, with a reward.</summary>
public sealed class LoginRewardNotification : AbstractNotification<LoginRewardNotificationData>
{
    public ListConfig Rewards = null!;

    protected override void ProcessData(LoginRewardNotificationData data)
    {
        (Frame.Title, Content!.Content) = (Loca.Get("login_reward_title"), Loca.Get("login_reward_text"));
        Rewards.ShowRewards(data.Rewards);
    }
}
