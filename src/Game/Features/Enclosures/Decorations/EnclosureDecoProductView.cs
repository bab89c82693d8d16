/*
 * Fills the product card of an enclosure decoration with the popularity from its template, which
 * is looked up by the plan of the product.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>Says how popular a decoration for enclosures is.</summary>
public class EnclosureDecoProductView : BaseProductView
{
    public ImageText? Popularity;

    public override bool Refresh()
    {
        // Without a successful base refresh the plan isn't touched.
        if (!base.Refresh()) return false;

        var deco = (VOEnclosureDecoTemplate)ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(Plan!)!;
        // A card without this widget is left as it is; a popularity of 25 reads "+25".
        Popularity?.Text.Content = $"+{deco.Popularity}";
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.EnclosureDeco;
}
