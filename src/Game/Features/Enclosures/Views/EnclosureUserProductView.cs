/*
 * Shows the growth of a stored enclosure, read from the info on its product and from the template
 * behind the product's plan. It hides itself if either is missing or the template is no enclosure,
 * and otherwise takes the place of the plain product view.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>Tells a stored enclosure from others of its kind, by how far it has grown.</summary>
public class EnclosureUserProductView : BaseUserProductView
{
    /// <summary>What stands in its place for one that remembers nothing.</summary>
    public EnclosureProductView? EnclosureProductView;

    public ImageText Space = null!, Extensions = null!;
    public EnclosureTypeView? EnclosureType;

    public override void Refresh() => RefreshView(Product?.Info as EnclosureUserProductInfo);

    public void RefreshView(EnclosureUserProductInfo? info)
    {
        var plan = Product?.ProductTemplate.GetExtensionData<IConstructionPlan>();
        var template = info is null || plan is null ? null : ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan);
        Object.ActiveSelf = template is VOEnclosureTemplate;
        if (template is not VOEnclosureTemplate enclosure) return;

        EnclosureProductView?.Object.ActiveSelf = false;
        Extensions.Text.Content = $"{info!.Extensions}";
        // A stored space of 0 or less gives way to the template's: where that has 12, a stored 0
        // shows 12 and a stored 20 shows 20.
        Space.Text.Content = $"{(info.Space > 0 ? info.Space : enclosure.Space)}";
        EnclosureType?.EnclosureType = enclosure.Type;
    }
}
