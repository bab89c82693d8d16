using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>A picture flies over the canvas and vanishes at its target.</summary>
/// <param name="from">From the middle of the canvas, as is the target.</param>
/// <param name="name">Of the file in "effects/interface".</param>
public class MoveSpriteVisualEffect(Sprite? sprite, Vector2 from, Vector2 to, EffectLayer layer, string name) : AbstractTemplateVisualEffect
{
    public override EffectLayer Layer => layer;

    /// <summary>Names a picture that may not be there yet; it appears in flight then.</summary>
    public string? IconName { get; init; }

    public override void Start() => Send("", drop: false, delay: 0, OnDone);

    /// <summary>Lets one more of it fly.</summary>
    /// <returns>False if there is nothing to show; then the effect is over.</returns>
    protected bool Send(string label, bool drop, float delay, Action? reached)
    {
        if (Instantiate($"interface/{name}", made => made.Transform.LocalPosition = new Vector3(from, 0)) is not { } thing) return false;
        var flight = thing.Find<RandomMoveTo>()!;
        flight.Icon.ShowIcon(IconName, sprite);
        flight.Label.Content = label;
        flight.StartMove(to, useRandomXOffset: drop, reached, drop, shake: true, delay);
        return true;
    }
}
