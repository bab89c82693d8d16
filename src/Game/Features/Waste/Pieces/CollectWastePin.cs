using Halvorn.Fennic.Input.Dragging;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Waste.Pieces;

/// <summary>Litter waits below it.</summary>
public class CollectWastePin() : SweepPin<CollectWasteControl>(Icons.ICON_REMOVE_WASTE, DragCursorType.CleanGarbage);
