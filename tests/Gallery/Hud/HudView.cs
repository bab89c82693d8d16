/*
 * Keeps interface elements over points of the park. OnStart creates the pins and remembers a world
 * position for each; OnLateUpdate projects these positions through the main camera and converts
 * the pixels to canvas units. The public fields must be filled before OnStart, which already uses
 * the tooltip, the button and the ring.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Hud;

/// <summary>What lies over the sample park, and pins that stay above their things.</summary>
public sealed class HudView : Component
{
    private readonly List<(PinMarker Pin, Vector3 Place)> pins = [];

    public SceneObject Menu = null!;
    public PlayerPlate Player = null!;
    public Balance Coins = null!;
    public EventButton Party = null!;
    public RingMenu Ring = null!;
    public Tooltip Tip = null!;

    protected override void OnStart()
    {
        AddPin("food", Theme.Tones.Red, new(30, 2.5f, 30));
        AddPin("play", Theme.Tones.Blue, new(17, 2, 17));
        AddPin("coin", Theme.Tones.Green, new(26, 2.6f, 22));
        AddPin("hammer", Theme.Tones.Orange, new(22, 2.6f, 26), progress: 0.65f, left: "1:24:10");
        (Tip.Title, Tip.Content) = ("Summer party", "Collect 500 tokens and win the golden flamingo.");
        Tip.PointAt(Party);
        Ring.Unfold();
    }

    protected override void OnLateUpdate(float seconds)
    {
        // Without a main camera or a canvas there is nothing to convert with, so everything keeps
        // its last position.
        if (World.System<RenderStage>().MainCamera is not { } camera || Object.Find<CanvasRoot>() is not { } canvas) return;
        // Done anew on each late update, because the pins are to follow when the camera moves.
        foreach (var (pin, place) in pins) pin.Position = canvas.FromPixels(OnScreen(place));
        Ring.Position = canvas.FromPixels(OnScreen(new(24, 0.8f, 24))) - new Vector2(132);

        // The var pattern matches whatever comes, so it merely names the result and the default is
        // not reached.
        Vector2 OnScreen(Vector3 place) => camera.ToScreen(place) is var pixel ? new(pixel.X, pixel.Y) : default;
    }

    [Operation]
    public void OnMenuClicked() => Menu.ActiveSelf = !Menu.ActiveSelf;

    private void AddPin(string icon, Tone tone, Vector3 place, float? progress = null, string? left = null)
    {
        var pin = Object.Create("Pin").Add(new PinMarker { Icon = icon, Style = tone, Progress = progress, Left = left });
        // Puts the pin in front of its siblings in the order of children.
        pin.Object.Index = 0;
        pin.Clicked += () => Coins.Hop();
        pins.Add((pin, place));
        pin.Drop();
    }
}
