/*
 * Shows today's waiting presents beside those that the player's account lacks. CollectAll has the
 * manager grant them and notes it, and the following Close then lets them fly off before the popup
 * really closes.
 */
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;

/// <summary>Hands out the presents of the day, and tells what other accounts get.</summary>
public sealed class CollectPremiumDailyBonusNotification : AbstractNotification<StandardNotificationData>
{
    private bool taken, leaving;

    public ListConfig DailyBonusList = null!, MissedBonusesList = null!;
    public SceneObject MissedBonusesBase = null!;

    private IPremiumAccountManager Premium => Services.GetService<IPremiumAccountManager>();

    /// <summary>What the player takes flies off before the popup goes.</summary>
    public override void Close()
    {
        if (!IsOpen || leaving) return;
        // The popup stays open while the icons fly, so IsOpen alone wouldn't stop a second Close
        // from starting another flight.
        leaving = true;
        if (taken) StartRoutine(ActionViewModel.FlyOff(DailyBonusList.Object.FindAllBelow<ActionViewModel>(), base.Close));
        else base.Close();
    }

    public void CollectAll()
    {
        taken = true;
        Premium.GetDailyBonusManager().CollectAll();
    }

    [Operation]
    public void ExtendAccount()
    {
        Premium.ShowExtensionWindow();
        Close();
    }

    protected override void ProcessData(StandardNotificationData data)
    {
        taken = leaving = false;
        var daily = Premium.GetDailyBonusManager();
        var current = daily.GetActiveDailyBoni();
        // The highest possible number asks for the presents of all levels. Equals ignores amounts
        // except for a product's id, so a larger present of a kind that the player already has
        // isn't listed as missed.
        var missed = daily.GetDailyBoniForLevel(int.MaxValue).Where(bonus => !current.Any(bonus.Equals)).ToList();
        DailyBonusList.ShowRewards(daily.GetCollectibleRewards().Select(static bonus => bonus.Action));
        MissedBonusesList.ShowRewards(missed.Select(static bonus => bonus.Action));
        MissedBonusesBase.ActiveSelf = missed.Count > 0;
    }
}
