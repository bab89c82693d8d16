using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery;

/// <summary>A whole park. The camera looks at it from above, then goes from one enclosure to the next.</summary>
public sealed class ParkPage : IPage
{
    public void Open(Host host, SceneObject root)
    {
        _ = new SamplePark(root);
        root.Create("camera").Add(new Tour(SamplePark.Sights));
    }
}
