/*
 * Raises the account to the reached level, then goes through each level on the way, runs its
 * rewards and shows a popup for it. What the rewards return is gathered in actionParams, which
 * AddTransferData sends along with level and experience. So the transfer data is complete only
 * after ExecuteCommand has run.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Takes the premium account to a new level, with the rewards of all levels on the way.</summary>
public sealed class PremiumAccountLevelUpCommand(VOPremiumAccount account, VOLevelTemplate reached, IPremiumAccountLevelManager levels)
    : AbstractCommand, IUnasked
{
    /// <summary>
    /// One entry for each level entered, the lowest first.
    /// </summary>
    private readonly List<List<Dictionary<string, object?>>> actionParams = [];

    public override string CommandName => "levelUpPremiumAccount";

    protected override void ExecuteCommand()
    {
        // Has to be read before the level is overwritten, as the loop starts from it.
        var before = account.CurrentLevel;
        // First, for a reward may bring experience and with it the next level.
        account.CurrentLevel = reached.Level;
        // From level 3 to 5 this enters 4 and 5. A number without a template is passed over.
        for (var number = before + 1; number <= reached.Level; number++)
            if (levels.GetLevelTemplateByLevel(number) is { } template) Enter(template);
        // Sent once, after the rewards of all these levels, so listeners see the account with
        // them.
        Bus.Publish(new PremiumAccountLevelUpMessage(this, (uint)reached.Level));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("level", reached.Level);
        data.Add("client_xp", account.CurrentXp);
        data.Add("action_params", actionParams);
    }

    private void Enter(VOLevelTemplate template)
    {
        actionParams.Add(template.Actions.ExecuteAll());
        Bus.Show(new ShowPopupMessage(
            this, typeof(PremiumAccountLevelUpNotification), [new(Loca.Get("popup_pma_levelup_button"), null)],
            new PremiumAccountLevelUpNotificationData { NewLevel = template }));
    }
}
