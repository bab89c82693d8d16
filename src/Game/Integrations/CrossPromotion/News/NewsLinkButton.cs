/*
 * Sets the label of the button on its own object and keeps the address, which a press hands to
 * WebLink unless it is still empty.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>Makes a button lead to a web page.</summary>
public sealed class NewsLinkButton : Component
{
    private string url = "";

    public void SetText(string text) => Object.Find<Button>()!.Label = text;

    public void SetURL(string address) => url = address;

    [Operation]
    public void NewsLinkButtonPressed()
    {
        if (url != "") WebLink.Open(url);
    }
}
