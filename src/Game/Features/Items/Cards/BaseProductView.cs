using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Shows something about products that build one kind of thing, and hides for all others.</summary>
public abstract class BaseProductView : ViewModelBehavior
{
    /// <summary>A part is taken for what it becomes.</summary>
    public IProductTemplate? Product
    {
        get;
        set
        {
            field = value?.GetExtensionData<ConvertibleProductExtension>()?.ResultTemplate ?? value;
            Refresh();
        }
    }

    protected IConstructionPlan? Plan => Product?.GetExtensionData<IConstructionPlan>();

    /// <returns>Whether it is shown.</returns>
    public virtual bool Refresh() => Object.ActiveSelf = Plan?.Category == GetConstructionCategory();

    protected abstract ConstructionCategory GetConstructionCategory();
}
