/*
 * Gives the note and the speaker their pictures on creation, so both fields have to be set before
 * OnCreate runs.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Windows;

/// <summary>Popups, a note and somebody who speaks.</summary>
public sealed class SamplePopups : Component
{
    public Image Note = null!, Speaker = null!;

    protected override void OnCreate() => (Note.Sprite, Speaker.Sprite) = (Sample.Picture("flamingo"), Sample.Picture("fennec"));
}
