using Halvorn.Engine.Canvas;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>The second half of a double click does nothing here: it is meant for what was there before the shop, or before this shelf.</summary>
public interface ISingleClicked : IPressWatcher
{
    void IPressWatcher.OnPointerDown(Gesture gesture) { }

    void IPressWatcher.OnPointerUp(Gesture gesture)
    {
        if (gesture.Clicks > 1) gesture.Clicked = null;
    }
}
