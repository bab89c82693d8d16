/*
 * Binds a stage to a card: setting Upgrade repaints it at once, and Select hands the stage to the
 * window above, if there is one.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>The card of a stage in the window of upgrades.</summary>
public class UpgradeViewModel : ViewModelBehavior
{
    public Image Icon = null!;
    public Text PlanInfo = null!;

    /// <summary>Without one the card is hidden.</summary>
    public VOUpgradeTemplate? Upgrade
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        // Set before the early return, so that a card whose stage is taken away hides itself.
        Object.ActiveSelf = Upgrade is not null;
        if (Upgrade is null) return;

        UpdatePlanInfo();
        Icon.ShowIcon(Upgrade.Icon);
    }

    [Operation]
    public void Select() => Object.FindAbove<UpgradeWindow>()?.UpgradeSelected(Upgrade!);

    /// <summary>
    /// Refresh calls this after its null check, so an override called from there can rely on a
    /// stage.
    /// </summary>
    protected virtual void UpdatePlanInfo() => PlanInfo.Content = Upgrade!.DescriptionTranslation;
}
