using Halvorn.Engine.Animation;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Halvorn.Fennic.Rendering.Models.Motions;
using Halvorn.Fennic.Rendering.Scenes;

namespace Halvorn.Fennic.Rendering;

/// <summary>Shows an animal or a person as soon as it is pressed, and lets one point at it. Who it is is said before it starts.</summary>
public sealed class Figure : Component
{
    private ModelRenderer renderer = null!;
    private ModelCollider collider = null!;

    /// <summary>Its line in "models/animals" or "models/people".</summary>
    public string Id { get; set; } = "";

    public Form Form { get; set; } = Form.Male;

    /// <summary>Its rare colour, if it has one.</summary>
    public string? Variant { get; set; }

    /// <summary>None for a person.</summary>
    public Creature? Creature => Figures.Animals.GetValueOrDefault(Id)?.In(Form);

    /// <summary>None if there is no such figure.</summary>
    public Repertoire? Repertoire => Figures.FindRepertoire(Id);

    private Figures Figures => World.System<ModelStore>().Figures;

    protected override void OnCreate()
    {
        renderer = Object.AddNonExistingComponent<ModelRenderer>();
        collider = Object.AddNonExistingComponent<ModelCollider>();
        collider.Box = default;
        Object.AddNonExistingComponent<Animator>();
    }

    protected override void OnStart()
    {
        if (Repertoire is not { } repertoire)
        {
            Log.Missing($"There is no figure \"{Id}\".");
            return;
        }
        Object.Find<Animator>()!.Gait = repertoire.OnLand;
        Figures.Load(Id, Form, Variant).WhenPressed(World, mesh => (renderer.Mesh, collider.Box) = (mesh, mesh.Bounds));
    }
}
