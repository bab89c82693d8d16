using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>A few words about a bonus are to be seen, which stay where they are and fade. The player can do without them.</summary>
public sealed class ShowStaticMessageMessage : ShowScrollingMessageMessage
{
    public ShowStaticMessageMessage(
        object sender, string text, SKColor color, Cell cell, Vector2 fixedOffset = default, Sprite? icon = null,
        bool overrideSorting = false)
        : base(sender, text, color, cell, fixedOffset, icon, overrideSorting) { }

    public ShowStaticMessageMessage(
        object sender, IScrollingMessageStateProvider state, SKColor startColor, SKColor endColor, float scrollDistance, float time,
        Vector2 fixOffset = default, Sprite? icon = null, bool overrideSorting = false)
        : base(sender, state, startColor, endColor, scrollDistance, time, fixOffset, icon, overrideSorting) { }
}
