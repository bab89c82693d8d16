/*
 * Makes a piece of land available and, if GrantExtension is set, adds it to the player's park.
 * Execute makes the change; PlayExecuteEffect comes afterwards and only celebrates it, with
 * fireworks and a move of the camera.
 */
using System.ComponentModel;
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts a piece of land up for sale, or makes the player a present of it.</summary>
public class UnlockParkExtensionAction : RewardAction
{
    [TypeConverter(typeof(ExtensionFieldConverter))]
    public string ExtensionId { get; set; } = "";

    public bool GrantExtension { get; set; }

    private static IExtensionManager Land => ServiceLocator.GetService<IExtensionManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        Land.MakeExtensionAvailable(ExtensionId);
        // Land he already has is not granted again, which also keeps the statistic from counting
        // it twice.
        if (!GrantExtension || Land.HasUserExtension(ExtensionId)) return;
        var park = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkData!;
        // The tally is kept under the template of his own park.
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ExtensionGranted($"{park.TemplateId}"));
        Land.ExtendPark(ExtensionId);
    }

    public override string GetIconName() => "icon_enlargen_enclosure";

    public override string GetName() => Loca.Get("unlock_park_extension_name");

    public override string GetAmountText() => "";

    public override string GetAmountWithName() => GetName();

    public override string GetDescription() => Loca.Get("tt_unlock_extension_action_text");

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("tt_unlock_extension_action_title"), GetDescription(), trigger);

    public override bool PlayExecuteEffect(Vector2 startPosition)
    {
        // Land that is merely put up for sale gets no fireworks. For granted land, a null from
        // ShowFireWork means there is nothing to show.
        if (!GrantExtension || Land.ShowFireWork(ExtensionId) is not { } land) return false;
        // Aims at the middle of the land: CellX 10 with Width 4 gives 12. The camera jumps there
        // instead of gliding.
        Bus.Publish(new FocusMessage(Cell.GetCell(land.CellX + land.Width / 2, land.CellY + land.Height / 2), this, tween: false));
        // Open windows would cover the fireworks.
        Bus.Publish(new HideAllWindowsMessage(this));
        return true;
    }
}
