/*
 * Fills a decoration's card from the template that belongs to its plan. Refresh ends early with
 * false when the base does, and otherwise sets the popularity, the event line and the terrain in
 * turn.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Says how popular a decoration is, what it gives during its event, and on what it can stand.</summary>
public class DecorationProductView : BaseProductView
{
    public ImageText? Popularity, EventDecoInfo;
    public Image? TerrainImage;
    public TextToolTipTrigger? ToolTip;

    public override bool Refresh()
    {
        if (!base.Refresh()) return false;

        var decoration = (VODecorationTemplate)ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(Plan!)!;
        Popularity?.Text.Content = StringUtils.FormatNumber(decoration.Popularity);
        ShowEvent(decoration.EventInfo);
        ProductTerrain.Show(Plan!, TerrainImage, ToolTip);
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Decoration;

    private void ShowEvent(VOEventDecoInfo? info)
    {
        var events = ServiceLocator.GetService<IEventManager>();
        // The assignment in the condition both shows or hides the event line and decides whether
        // to go on, so a hidden line keeps its old text. Past this point info cannot be null.
        if (EventDecoInfo is null || !(EventDecoInfo.Object.ActiveSelf = info is not null && events.IsEventActive(info.EventId))) return;

        // A DropAmount of 5 gives "5x / " and then the formatted duration.
        EventDecoInfo.Text.Content = $"{info!.DropAmount}x / {DateUtils.timeSpanString(info.DropDuration)}";
        // Without a user event or its template the sprite becomes null.
        EventDecoInfo.Image.Sprite = events.GetUserEvent(info.EventId)?.Template?.GetIcon();
    }
}
