using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>How the lines of the news come and go.</summary>
internal static class NewsLines
{
    private const float Pale = 0.4f;

    /// <summary>
    /// One that has been seen to while the window is open keeps its place there and only turns pale: the others would slide under the pointer.
    /// </summary>
    public static void ShowNews(this SceneObject line, bool shown)
    {
        if (shown || !line.FindAbove<NewsWindow>()!.IsOpen) line.ActiveSelf = shown;
        var element = line.Find<Element>()!;
        (element.Interactable, element.Alpha) = (shown, shown ? 1 : Pale);
    }
}
