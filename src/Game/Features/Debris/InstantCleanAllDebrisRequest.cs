using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The player pays for all debris of his park to be gone.</summary>
public class InstantCleanAllDebrisRequest(IReadOnlyList<DebrisDataProvider> piles, IBasePrice price) : InstantCleanRequest(piles, price)
{
    public override string CommandName => "instantCleanAllDebris";

    /// <summary>The middle of the screen.</summary>
    protected override Vector3 XpPosition
    {
        get
        {
            var camera = World.Current.System<RenderStage>().MainCamera!.Transform;
            return camera.Position + camera.Forward;
        }
    }
}
