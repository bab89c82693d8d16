using System.Numerics;

namespace Marvet.Packages.MaterialAnimations;

/// <summary>Fades a colour of a material, with its opacity.</summary>
public sealed class MaterialColorAnimator : MaterialAnimator
{
    public Vector4 StartValue { get; set; }
    public Vector4 EndValue { get; set; }

    protected override void Sample(float sample) => TheMaterial.Set(Value, Vector4.Lerp(StartValue, EndValue, Math.Clamp(sample, 0, 1)));
}
