using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>Words about a cell that stay as they are.</summary>
public sealed class ScrollingMessageStateProvider(string text, Cell cell) : IScrollingMessageStateProvider
{
    public event EventHandler? Kill
    {
        add { }
        remove { }
    }

    public string Text => text;
    public Cell Cell => cell;
    public Vector3 WorldPosition => cell.ToWorldPos();
}
