using Halvorn.Engine.Rendering;

namespace Marvet.Packages.MaterialAnimations;

/// <summary>Changes a property of a material over time.</summary>
public abstract class MaterialAnimator : BaseAnimator
{
    /// <summary>Everything that shares it changes along. Without one, the model beside this component gets a material of its own.</summary>
    public Material TheMaterial { get; set; } = null!;

    protected bool UsesSharedMaterial { get; private set; } = true;

    protected override void OnCreate()
    {
        if (TheMaterial is null) TakeOwnMaterial();
        base.OnCreate();
    }

    private void TakeOwnMaterial()
    {
        UsesSharedMaterial = false;
        if (Object.Find<ModelRenderer>() is not { } renderer)
        {
            Enabled = false;
            throw new NullReferenceException(
                $"No material is assigned to the {GetType().Name} and there is no renderer component on \"{Object}\".");
        }
        TheMaterial = renderer.Material = renderer.Material.Copy();
    }
}
