using Halvorn.Core.Cells;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Rendering.Cameras;

/// <summary>Asks the camera to look at a cell.</summary>
/// <param name="cell">Comes to the middle of the window.</param>
/// <param name="sender">Who wants it.</param>
/// <param name="tween">The camera glides there.</param>
/// <param name="lockInputAfterwards">Nothing in the park can be selected until an <see cref="Park.UnfocusMessage"/> comes.</param>
/// <param name="focusedBounds">The player can't look beyond these until then.</param>
/// <param name="onFocused">Called when it has arrived, with the cell under the pointer; without one if there was no way to go.</param>
public sealed class FocusMessage(
    Cell cell, object sender, bool tween = true, bool lockInputAfterwards = false, Rectangle2D? focusedBounds = null,
    Func<Cell?, bool>? onFocused = null) : MessageBase(sender)
{
    public Cell Cell => cell;
    public bool Tween => tween;
    public bool LockInputAfterwards => lockInputAfterwards;
    public Rectangle2D? FocusedBounds => focusedBounds;
    public Func<Cell?, bool>? OnFocused => onFocused;
}
