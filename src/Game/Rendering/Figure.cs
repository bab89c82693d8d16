using Halvorn.Engine.Animation;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Fennic.Rendering;

/// <summary>
/// Shows an animal or a person, as soon as it is pressed. The name of its object says which, and may end in a form: "animal_lion.baby".
/// </summary>
public sealed class Figure : Component
{
    private ModelRenderer renderer = null!;
    private Animator animator = null!;

    /// <summary>Its rare colour, if it has one. To be set before it is first shown.</summary>
    public string? Variant { get; set; }

    protected override void OnCreate()
    {
        renderer = Object.Add<ModelRenderer>();
        animator = Object.Add<Animator>();
    }

    protected override void OnStart()
    {
        var name = Object.Name.Split('.');
        var form = name.Length > 1 ? Enum.Parse<Form>(name[1], ignoreCase: true) : Form.Male;
        var figures = World.System<ModelStore>().Figures;
        animator.Gait = figures.RepertoireOf(name[0]).OnLand;
        figures.Load(name[0], form, Variant).WhenPressed(World, mesh => renderer.Mesh = mesh);
    }
}
