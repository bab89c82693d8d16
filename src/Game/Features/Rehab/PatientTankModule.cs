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

    public void OnRendererInit()
    {
        if (tank.Exists() || animal.Figure is not { } figure || figure.Find<Figure>()?.Creature is not Fish) return;
        // Beside the figure, for all below that gets its mud and scratches.
        tank = Template.Load("objects/PatientTank").Create(figure.Parent!, made => made.Layer = figure.Layer);
        tank.Find<PatientTank>()!.Fish = figure.Find<ModelRenderer>();
    }

    public void OnRendererDeInit()
    {
        if (tank.Exists()) tank.Destroy();
    }
}
