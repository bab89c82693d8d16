using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.Models.Creatures;

namespace Halvorn.Fennic.Features.Rehab;

/// <summary>Gives a patient that is a fish water to swim in: the Animal Hospital has only a meadow.</summary>
public sealed class PatientTankModule(AnimalDataProvider animal) : IGameEntityModule, IRenderListenerModule
{
    private SceneObject? tank;

    public GameEntity Owner { get; set; } = null!;

    public bool HasTank => tank.Exists();

    public void OnRendererInit()
    {
        if (tank.Exists() || animal.Figure is not { } figure || figure.Find<Figure>()?.Creature is not Fish) return;
        // Beside the figure, for all below that gets its mud and scratches.
        tank = Template.Load("objects/PatientTank").Create(figure.Parent!, made => made.Layer = figure.Layer);
        tank.Find<PatientTank>()!.Fish = figure.Find<ModelRenderer>();
    }

    /// <summary>How far the middle of its tank is from the glass towards a place on the ground; 0 without a tank.</summary>
    public float ReachTowards(Vector3 place)
    {
        if (!tank.Exists() || tank.Find<ModelRenderer>()?.Mesh is not { Bounds.Size: var size }) return 0;
        var at = Vector3.Max(Vector3.Abs(tank.Transform.ToLocal(place)), new(0.01f));
        return Math.Min(size.X / at.X, size.Z / at.Z) / 2 * Vector3.Distance(place, tank.Transform.Position);
    }

    public void OnRendererDeInit()
    {
        if (tank.Exists()) tank.Destroy();
    }
}
