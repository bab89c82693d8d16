namespace Halvorn.Engine.Device;

/// <summary>Shows web pages inside the game, on platforms that have something to show them with. Desktops have not.</summary>
public sealed class WebViews
{
    /// <summary>Makes one; none where there is nothing to make it of.</summary>
    public Func<IWebView>? Create { get; set; }
}
