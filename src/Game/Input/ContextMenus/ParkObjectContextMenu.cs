using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>The base of menus that say with name and picture which product their entity was built from.</summary>
public abstract class ParkObjectContextMenu : ContextMenuBase
{
    public Text Name = null!;
    public Image Icon = null!;

    public override void Init()
    {
        base.Init();
        var template = Entity.GetModule<ParkObjectDataProvider>()!.TemplateName;
        var product = ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(template)?.ProductTemplate;
        Name.Content = product?.Translation ?? "";
        Icon.ShowIcon(product?.Skin);
    }

    /// <summary>Half way up the model, so that a tall one stands in the middle of the ring.</summary>
    protected override Vector3 GetFocusWorldPos()
    {
        var foot = base.GetFocusWorldPos();
        return Model is { } model && model.FindBelow<ContextMenuFocusOffset>() is null
            ? foot with { Y = model.GetBounds().Middle.Y } : foot;
    }
}
