using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Marvet.Services.Loading;

/// <summary>A message and a bar, for a game that brings no loading screen of its own.</summary>
public class SimpleLoadingScreen : Component, ILoadingScreen
{
    public Text TxtMessage = null!;
    public Bar ImgProgress = null!;

    /// <summary>The label that says that something is loaded.</summary>
    public Text? TxtLoading;

    public string Message { set => TxtMessage.Content = value; }
    public float Progress { set => ImgProgress.Value = value; }

    /// <summary>It is kept, but not shown.</summary>
    public string? LoadingScreenTip { get; set; }

    public void Show() => Object.ActiveSelf = true;

    public void Hide() => Object.ActiveSelf = false;
}
