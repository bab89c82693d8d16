/*
 * Fills the card of an enclosure product. Once the base card has been refreshed, the plan leads to
 * the enclosure's template, from which the space, the type and the terrain it can stand on are
 * shown.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>Says of what type an enclosure is, how much room it has, and on what it can stand.</summary>
public class EnclosureProductView : BaseProductView
{
    public ImageText? Space;
    public EnclosureTypeView? EnclosureType;
    public Image? TerrainImage;
    public TextToolTipTrigger? ToolTip;

    public override bool Refresh()
    {
        if (!base.Refresh()) return false;
        // A plan whose template is no enclosure gives false, and the widgets below keep what they
        // showed before.
        if (ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(Plan!) is not VOEnclosureTemplate enclosure) return false;

        Space?.Text.Content = $"{enclosure.Space}";
        EnclosureType?.EnclosureType = enclosure.Type;
        ProductTerrain.Show(Plan!, TerrainImage, ToolTip);
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Enclosure;
}
