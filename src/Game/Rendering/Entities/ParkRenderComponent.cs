using Halvorn.Fennic.Rendering.Factories;

namespace Halvorn.Fennic.Rendering.Entities;

/// <summary>Shows everything in the park that doesn't walk about.</summary>
public sealed class ParkRenderComponent : PartsRenderComponent
{
    public static ParkRenderComponent Instance { get; private set; } = null!;

    protected override void Init()
    {
        base.Init();
        Instance = this;
        ComponentFactories["object"] = ComponentFactories["animatedobject"] = new ObjectComponentFactory(this);
        ComponentFactories["fence"] = new FenceComponentFactory(this);
        ComponentFactories["scatterobject"] = new ScatterObjectFactory(this);
    }
}
