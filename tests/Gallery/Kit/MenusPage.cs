using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Kit;

/// <summary>What unfolds around things of the park, and words that fade over it.</summary>
public sealed class MenusPage() : KitPage("Menus")
{
    public override void Open(Host host, SceneObject root)
    {
        new ParkPage().Open(host, root.Create("Park"));
        base.Open(host, root);
    }
}
