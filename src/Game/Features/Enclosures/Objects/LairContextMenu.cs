/*
 * Shows the stage of a shelter next to the highest one it can reach, and opens the help about
 * shelters. The text is set once in Init, for which the entity must have an UpgradeModule.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>The menu of a shelter, which tells how far it has been upgraded.</summary>
public class LairContextMenu : ParkObjectContextMenu
{
    public Text UpgradeStage = null!;

    public override void Init()
    {
        base.Init();
        var upgrades = Entity.GetModule<UpgradeModule>()!;
        // Max would throw on an empty list; DefaultIfEmpty makes it 0 instead. Stages 1, 2 and 3
        // give 3.
        var highest = upgrades.Templates.Select(static stage => stage.Stage).DefaultIfEmpty().Max();
        UpgradeStage.Content = Loca.Get("current_lair_upgrade_stage", "current", $"{upgrades.CurrentStage}", "max", $"{highest}");
    }

    [Operation]
    public void OnHelpClicked() => ServiceLocator.GetService<IMessageBus>().Publish(
        new Navigate(this, typeof(TipWindow), mode: WindowMode.ShowOverlay, windowAction: new TipWindowAction("tip_enclosure_shelter")));
}
