using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Offers to move its entity. Where that may stand is up to its <see cref="IPlacableModule"/>.</summary>
/// <param name="rotatable">It can be turned too, and then goes cell by cell.</param>
/// <param name="stepSize">The cells of one step, if it can't.</param>
public class EntityPlacementModule(bool rotatable, int stepSize = 1) : IGameEntityModule, IContextMenuButtonProvider
{
    public GameEntity Owner { get; set; } = null!;

    public bool Rotatable => rotatable;

    public virtual bool MoveEnabled => true;

    /// <summary>What the button does, or why it can't be pressed.</summary>
    protected virtual string ToolTip => Loca.Get("move_entity");

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        yield return new()
        {
            Icon = "icon_drehen_verschieben", ToolTip = ToolTip, Priority = (float)ContextMenuButtonPriority.Highest,
            Enabled = MoveEnabled, ClickDelegate = MoveEntity,
        };
    }

    public void MoveEntity(ContextMenuButton button) => StartPlacementMode();

    public void StartPlacementMode()
    {
        var manager = ServiceLocator.GetService<IInputManager>();
        // A mode that has this entity puts it back, before the new one looks where it is.
        manager.StopInputMode(InputModeStop.Cancel);
        manager.StartInputMode(rotatable ? new RotateAndPlaceInputMode(Owner) : new MoveEntityInputMode(Owner, stepSize: stepSize));
    }
}
