using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Videos;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Tells the server along with a command that a video has just been watched for it.</summary>
public static class VideoClaim
{
    public static void AddTo(Dictionary<string, object?> data)
    {
        var timestamp = DateUtils.ToUnixTime(World.Current.Clock.UtcNow);
        var secret = ServiceLocator.GetService<IConfigDataProvider>().ConfigData.VideoSecret;
        data.Add("video_hash", VideoProof.Hash(timestamp, secret));
        data.Add("timestamp", timestamp);
    }
}
