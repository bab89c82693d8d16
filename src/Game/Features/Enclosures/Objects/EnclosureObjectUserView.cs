using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Tells a stored shelter from others of its kind, by how far it has been upgraded.</summary>
public class EnclosureObjectUserView : BaseUserProductView
{
    /// <summary>What stands in its place for one that remembers nothing.</summary>
    public EnclosureObjectView? EnclosureObjectView;

    public EnclosureTypeView? EnclosureType;
    public ImageText UpgradeLevel = null!;

    public override void Refresh() => RefreshView(Product?.Info as EnclosureObjectUserProductInfo);

    public void RefreshView(EnclosureObjectUserProductInfo? info)
    {
        var template = EnclosureObjectView.TemplateOf(Product?.ProductTemplate.GetExtensionData<IConstructionPlan>());
        Object.ActiveSelf = info is not null && template is not null;
        if (info is null || template is null) return;

        EnclosureObjectView?.Object.ActiveSelf = false;
        EnclosureObjectView.Show(template, info.UpgradeStage, EnclosureType, UpgradeLevel);
    }
}
