using System.Numerics;

namespace Halvorn.Fennic.Features.Debris;

/// <summary>The player pays for all layers that are left of one debris.</summary>
public class InstantCleanDebrisRequest(DebrisDataProvider debris)
    : InstantCleanRequest([debris], debris.Template.PriceInstant, debris.Data.Layer)
{
    public override string CommandName => "instantCleanDebris";

    protected override Vector3 XpPosition => debris.Middle;

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", debris.Id);
    }
}
