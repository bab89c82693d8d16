/*
 * Turns the presence of portal login data into a progress of 1 or 0, and looks again whenever a
 * connection succeeds.
 */
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Accounts;

/// <summary>The player's account is connected to the portal.</summary>
public class PortalAccountConnectedCondition : VOTaskCondition
{
    protected override string IconName => "icon_marvet_logo_for_button";

    public override string GetTaskText() => Say("task_portal_account_connected");

    public override string GetTooltip() => Say("task_portal_account_connected_tt");

    public override void OnClick() => Publish(new Navigate(this, typeof(InfoWindow)));

    /// <summary>
    /// The message only prompts a recount. Whether the task is done is decided by the login data,
    /// so a player who connected earlier has 1 from the start.
    /// </summary>
    protected override void Init() => RefreshOn<PortalConnectionSuccessMessage>();

    protected override long CalcProgress() => PortalLoginData.Exists() ? 1 : 0;
}
