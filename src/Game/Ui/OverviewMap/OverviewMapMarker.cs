using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>An icon on the map for a building, an enclosure, a piece of land or the screen of the videos. A click chooses that.</summary>
public sealed class OverviewMapMarker : Component, IClickTarget
{
    public Image Icon = null!;

    /// <summary>One of the three is what it stands for.</summary>
    public GameEntity? Entity { get; set; }

    /// <inheritdoc cref="Entity"/>
    public IParkExtension? Extension { get; set; }

    /// <inheritdoc cref="Entity"/>
    public VideoAdPinProvider? PinProvider { get; set; }

    public bool Hide { set => Object.ActiveSelf = !value; }

    private Element Element => Object.Find<Element>()!;

    public void OnClick(Gesture gesture)
    {
        if (((object?)Entity ?? (object?)Extension ?? PinProvider) is { } chosen) Object.Call("OnMapIconClicked", chosen);
    }

    public void SetIcon(string name) => Icon.Sprite = IconUtils.GetIcon(name);

    public void SetInnerBorder(SKColor? colour) => Icon.Rim = colour;

    public void SetOuterBorder(SKColor? colour) => Icon.OuterRim = colour;

    /// <param name="place">As shares of the whole map, from the south-west.</param>
    public void Place(Vector2 place) => Element.AnchorMin = Element.AnchorMax = place;

    public void Resize(float size) => Element.Size = new(size);

    protected override void OnDestroy() => (Entity, Extension) = (null, null);
}
