using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Creatures.Traits;

/// <summary>A white ring with dark edges about a fish.</summary>
public sealed record Ring : Trait
{
    /// <summary>Where it is, from 0 at the tail to 1 at the head.</summary>
    public float At { get; init; }
    public float Width { get; init; } = 0.42f;

    public override void Add(ClayModel model, Anatomy at)
    {
        var middle = Vector3.Lerp(at.Hip, at.Shoulder, At);
        var (high, wide) = (ReachTo(0, 90), ReachTo(90, 0));
        model.On("body").Add(
            Lathe.Ball(at.Animal.Dark, 1, 14, 6).Scaled(wide * 1.05f, high * 1.05f, high * Width * 1.6f).At(middle),
            Lathe.Ball(Palette.Snow, 1, 14, 6).Scaled(wide * 1.11f, high * 1.11f, high * Width).At(middle));

        float ReachTo(float turn, float lift) => Vector3.Distance(middle, Features.OnSkin(model, middle, turn, lift));
    }
}
