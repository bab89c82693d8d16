/*
 * Fills the card of an enclosure object from the template behind its plan, and hides the card if
 * there is none. The static helpers also serve EnclosureObjectUserView, which passes the stage of
 * a stored shelter where this card shows 0.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Says into which type of enclosure an object belongs, and how many stages a shelter has.</summary>
public class EnclosureObjectView : BaseProductView
{
    public EnclosureTypeView? EnclosureType;
    public ImageText UpgradeLevel = null!;

    public override bool Refresh()
    {
        if (!base.Refresh() || TemplateOf(Plan) is not { } template) return Object.ActiveSelf = false;
        Show(template, stage: 0, EnclosureType, UpgradeLevel);
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.EnclosureObject;

    /// <summary>
    /// Null as well when the plan leads to a template of another kind, which callers take as a sign
    /// to hide.
    /// </summary>
    internal static VOEnclosureObjectTemplate? TemplateOf(IConstructionPlan? plan) =>
        plan is null ? null : ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) as VOEnclosureObjectTemplate;

    internal static void Show(VOEnclosureObjectTemplate template, int stage, EnclosureTypeView? type, ImageText stages)
    {
        type?.EnclosureType = template.AllowedEnclosureType;
        stages.Object.ActiveSelf = template.Upgrades is not null;
        // Stage 2 of 5 reads "2/5". Without upgrades the number after the slash is missing, but
        // the text is hidden then.
        stages.Text.Content = $"{stage}/{template.Upgrades?.Count}";
    }
}
