using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>A white ring with dark edges about a fish.</summary>
public sealed record Ring : Trait
{
    /// <summary>Where it is, from 0 at the tail to 1 at the head.</summary>
    public float At { get; init; }
    public float Width { get; init; } = 0.14f;
    /// <summary>Half its height.</summary>
    public float Girth { get; init; } = 0.15f;

    public override void Add(ClayModel model, Anatomy at)
    {
        var middle = Vector3.Lerp(at.Hip, at.Shoulder, At);
        var flat = (at.Animal as Fish)?.Width ?? 1;
        model.On("body").Add(
            Lathe.Ball(at.Animal.Dark, 1, 14, 6).Scaled(Girth * flat, Girth, Girth * Width * 1.7f).At(middle),
            Lathe.Ball(Palette.Snow, 1, 14, 6).Scaled(Girth * flat * 1.02f, Girth * 1.02f, Girth * Width).At(middle));
    }
}
