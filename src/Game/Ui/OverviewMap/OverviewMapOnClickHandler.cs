/*
 * Turns a click into an offset from the picture's middle, in unscaled units, and hands it to the
 * map.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Tells the map where on its picture the player has clicked.</summary>
public sealed class OverviewMapOnClickHandler : Component, IClickTarget
{
    private OverviewMapComponent Map => Object.FindAbove<OverviewMapComponent>()!;

    public void OnClick(Gesture gesture)
    {
        var picture = Object.Find<Element>()!;
        var place = picture.FromPixels(gesture.Position);
        // With Scale 2 and Width 200, X 150 gives (150 - 100) / 2 = 25.
        Map.HandleOnClick((place.X - picture.Width / 2) / Map.Scale, (place.Y - picture.Height / 2) / Map.Scale);
    }
}
