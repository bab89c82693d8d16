/*
 * Fills the language list and the portrait of the sample windows on creation, so both fields have
 * to be set before OnCreate runs.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Windows;

/// <summary>Two windows with long texts.</summary>
public sealed class SampleWindows : Component
{
    public Dropdown Languages = null!;
    public RarityFrame Portrait = null!;

    protected override void OnCreate()
    {
        Languages.Options = [new("Deutsch"), new("English"), new("Français")];
        Portrait.Picture = Sample.Picture("lion-face");
    }
}
