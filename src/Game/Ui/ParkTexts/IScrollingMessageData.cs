using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>What floating words say, and how they rise and fade.</summary>
public interface IScrollingMessageData
{
    SKColor StartColor { get; }
    SKColor EndColor { get; }

    /// <summary>How many seconds they are seen; 0 for ever.</summary>
    float Time { get; }

    /// <summary>How far they rise, in canvas units.</summary>
    float ScrollDistance { get; }

    IScrollingMessageStateProvider State { get; }

    /// <summary>How far from their place they begin.</summary>
    Vector2 FixOffset { get; }

    Sprite? Icon { get; }
}
