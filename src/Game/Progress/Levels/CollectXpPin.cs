using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Experience waits below it.</summary>
public class CollectXpPin() : SweepPin<CollectXpControl>(Icons.XP, DragCursorType.CollectXp);
