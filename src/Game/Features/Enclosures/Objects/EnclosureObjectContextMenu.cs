/*
 * Keeps the texts of an open menu in step with the object's charge module. Init fills them and
 * starts a routine that refreshes them once a second until DeInit stops it or the entity is
 * disposed. RefreshTime works out the remaining time from the enclosure's need and the charges,
 * and hides that part when there is no time to show.
 */
using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The menu of a trough, a toy or a bath, which tells how long it will last.</summary>
public class EnclosureObjectContextMenu : ParkObjectContextMenu
{
    public Text XpInfo = null!, ChargeInfo = null!;
    public Text? FillInfo;
    public Image? FillIcon;
    public SceneObject? FillInfoContainer;

    /// <summary>
    /// The routine started last, kept so that StopTimer can end it.
    /// </summary>
    private Routine? timer;

    private EnclosureObjectChargeModule Charged => Entity.GetModule<EnclosureObjectChargeModule>()!;

    private string Tip => Charged.DataProvider.Template.Type switch
    {
        EnclosureObjectType.Drinking => "tip_enclosure_waterhole",
        EnclosureObjectType.Feeding => "tip_enclosure_trough",
        _ => "tip_enclosure_toy",
    };

    public override void Init()
    {
        base.Init();
        FillIcon?.ShowIcon(VOAnimalNeed.GetIcon(Charged.NeedType));
        // Tick waits before its first refresh, so without this call the texts would be a second
        // late.
        OnTimerTick();
        StartTimer(1);
    }

    [Operation]
    public void OnHelpClicked() => ServiceLocator.GetService<IMessageBus>().Publish(new ShowTipMessage(this, Tip));

    /// <summary>Until its last charge is used. In the hospital nobody can tell: each patient uses one, and at its own time.</summary>
    public void RefreshTime()
    {
        var home = Charged.EnclosureEntity is null ? null : Home.Around(Charged.DataProvider);
        // Null without charges, without an enclosure and in the hospital, which hides the
        // container below.
        var duration = Charged.Charges > 0 && home is { IsHospital: false } ? NeedTimes.Longest(home.Animals, Charged.NeedType.Key) : null;
        FillInfoContainer?.ActiveSelf = duration is not null;
        if (duration is not { } seconds) return;
        // The current need value covers the time to the next use, and each charge but the last
        // adds a full duration: value 40, duration 100 and 3 charges give 40 + 100 * 2 = 240. With
        // 1 charge only the 40 remain. A duration exists only if home does, hence the unchecked
        // access.
        FillInfo?.Content = DateUtils.timeSpanString((home!.ModuleOf(Charged.NeedType)?.NeedValue ?? 0) + seconds * (Charged.Charges - 1));
    }

    public void StartTimer(float seconds)
    {
        // Ends an earlier routine first, or two would refresh the same texts after a second start.
        StopTimer();
        if (Running) timer = StartRoutine(Tick(seconds));
    }

    public void StopTimer() => StopRoutine(timer);

    /// <summary>The animals go on using it while the menu is open.</summary>
    protected virtual void OnTimerTick()
    {
        XpInfo.Content = Loca.Get("feeding_trough_xp_info", "bonus", $"{Charged.XpFactor}");
        ChargeInfo.Content = Loca.Get("feeding_trough_charge_info", "charges", $"{Charged.Charges}");
        RefreshTime();
    }

    protected override void DeInit()
    {
        base.DeInit();
        StopTimer();
    }

    private IEnumerator Tick(float seconds)
    {
        while (true)
        {
            yield return Wait.Seconds(seconds);
            // The object may have gone during the wait, and the refresh reads its modules, so this
            // check comes between the two.
            if (Entity.Disposed) yield break;
            OnTimerTick();
        }
    }
}
