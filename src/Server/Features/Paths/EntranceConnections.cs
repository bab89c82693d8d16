using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Paths;

/// <summary>
/// Whether visitors can walk to a store or an enclosure. Only the client knows the ways; a store that is cut off earns nothing.
/// </summary>
internal sealed class EntranceConnections : IFeature
{
    [Command]
    public void PathConnectionChanged(Player player, string instanceId, bool connected)
    {
        var park = player.Park;
        if (park.Enclosures.Find(home => home.Id == instanceId) is { } enclosure) enclosure.ConnectedToEntrance = connected;
        else park.BuildingWith(instanceId).ConnectedToEntrance = connected;
    }
}
