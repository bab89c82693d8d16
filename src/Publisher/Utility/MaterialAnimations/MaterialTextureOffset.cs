using System.Numerics;

namespace Marvet.Packages.MaterialAnimations;

/// <summary>Moves the picture of a material, or a pair of numbers if a property is named.</summary>
public sealed class MaterialTextureOffset : MaterialAnimator
{
    /// <summary>How far it is moved at the end of the curve: 1 is the whole picture.</summary>
    public Vector2 Speed { get; set; }

    protected override void Sample(float sample)
    {
        var offset = Speed * sample;
        if (Value.Length > 0) TheMaterial.Set(Value, new Vector4(offset, 0, 0));
        else TheMaterial.PictureOffset = offset;
    }
}
