using System.Numerics;
using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>What floating words are about. It may change them while they are seen.</summary>
public interface IScrollingMessageStateProvider
{
    /// <summary>The key of a text, or the words themselves.</summary>
    string Text { get; }

    /// <summary>Words at the same cell wait for each other.</summary>
    Cell Cell { get; }

    Vector3 WorldPosition { get; }

    /// <summary>They are no longer wanted, though they may still be waiting.</summary>
    bool IsOver => false;

    /// <summary>They are to go before their time.</summary>
    event EventHandler? Kill;
}
