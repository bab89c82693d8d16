using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Photos;

/// <summary>Counts the photos that players share. The pictures themselves stay with them.</summary>
internal sealed class Photos : IFeature
{
    [Command]
    public void PhotoShared(Player player) => player.Get<PlayerStatistics>().Raise(Tallies.PhotoShared());
}
