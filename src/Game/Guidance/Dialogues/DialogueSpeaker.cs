/*
 * Holds a speaker's name and colours as given at construction; without an overlay colour, white
 * stands in.
 */
using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <inheritdoc cref="IDialogueSpeaker"/>
public class DialogueSpeaker(SpeakerName name, SKColor color, SKColor? overlayColor = null) : IDialogueSpeaker
{
    public SKColor SpeakerColor => color;
    public SKColor OverlayColor => overlayColor ?? SKColors.White;
    public SpeakerName SpeakerName => name;
}
