namespace Marvet.Packages.MaterialAnimations;

/// <summary>Changes a number of a material; the curve may carry it beyond both ends.</summary>
public sealed class MaterialFloatAnimator : MaterialAnimator
{
    public float StartValue { get; set; }
    public float EndValue { get; set; }

    protected override void Sample(float sample) => TheMaterial.Set(Value, StartValue + (EndValue - StartValue) * sample);

    protected override void OnDestroy()
    {
        if (UsesSharedMaterial) Sample(0);
    }
}
