using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Somebody who speaks in dialogues, with the colours of his bubble.</summary>
public interface IDialogueSpeaker
{
    SKColor SpeakerColor { get; }

    /// <summary>Tints what his words stand on.</summary>
    SKColor OverlayColor { get; }

    SpeakerName SpeakerName { get; }

    /// <summary>The name of his picture.</summary>
    sealed string Portrait => $"char_{SpeakerName}".ToLowerInvariant();
}
