using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Tasks.Hud;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.PremiumAccount.Quests;

/// <summary>Leads to the premium account from the park, and lists what is still to do for its quest.</summary>
public sealed class PremiumAccountTaskPreviewWidget : TaskTypePreviewWidget
{
    protected override UnlockableFeature? RequiredUnlockableFeature => UnlockableFeature.PremiumAccount;
    protected override TaskType TaskType => TaskType.PremiumAccount;

    [Operation]
    public void ShowPremiumAccount() => Services.GetService<IPremiumAccountManager>().ShowMainWindow();
}
