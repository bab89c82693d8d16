using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>A few words are to rise from a place of the park and fade.</summary>
/// <param name="sender">Who says them.</param>
/// <param name="state">What they are about.</param>
/// <param name="startColor">Their colour, until half of the time is over.</param>
/// <param name="endColor">The colour that they fade to.</param>
/// <param name="scrollDistance">How far they rise, in canvas units.</param>
/// <param name="time">How many seconds they are seen; 0 for ever.</param>
/// <param name="fixOffset">How far from the place they begin; a little below it without this.</param>
/// <param name="icon">Stands before them.</param>
/// <param name="overrideSorting">They are seen in front of windows.</param>
public class ShowScrollingMessageMessage(
    object sender, IScrollingMessageStateProvider state, SKColor startColor, SKColor endColor, float scrollDistance, float time,
    Vector2 fixOffset = default, Sprite? icon = null, bool overrideSorting = false) : MessageBase(sender), IScrollingMessageData
{
    public const float StandardScrollDistance = 160, StandardFadingTime = 3;

    public static readonly Vector2 StandardFixOffset = new(0, -60);

    /// <summary>The usual way: by the key of a text, or the words themselves.</summary>
    public ShowScrollingMessageMessage(
        object sender, string text, SKColor color, Cell cell, Vector2 fixedOffset = default, Sprite? icon = null,
        bool overrideSorting = false)
        : this(
            sender, new ScrollingMessageStateProvider(text, cell), color, color.WithAlpha(0), StandardScrollDistance, StandardFadingTime,
            fixedOffset, icon, overrideSorting) { }

    public IScrollingMessageStateProvider State => state;
    public SKColor StartColor => startColor;
    public SKColor EndColor => endColor;
    public float ScrollDistance => scrollDistance;
    public float Time => time;
    public Vector2 FixOffset { get; } = fixOffset == default ? StandardFixOffset : fixOffset;
    public Sprite? Icon => icon;
    public bool OverrideSorting { get; set; } = overrideSorting;
}
