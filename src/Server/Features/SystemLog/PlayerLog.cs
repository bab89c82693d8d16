namespace Halvorn.Fennic.Server.Features.SystemLog;

/// <summary>Shows a player what he has lived to see.</summary>
internal sealed class PlayerLog : IFeature
{
    private const int LongestPage = 100;

    [Call("user")]
    public IEnumerable<Journal.Entry> GetSystemlog(Player player, long timestamp, int count) =>
        player.Get<Journal>().Before(DateTimeOffset.FromUnixTimeSeconds(timestamp), Math.Clamp(count, 1, LongestPage));
}
