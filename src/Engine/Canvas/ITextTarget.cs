using Halvorn.Engine.Input;
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Text can be entered into it while it has the focus.</summary>
public interface ITextTarget
{
    /// <summary>Where the caret stands, from the element's upper left corner. Input methods show their choices beside it.</summary>
    SKRect Caret { get; }

    void OnText(TextEvent text);
}
