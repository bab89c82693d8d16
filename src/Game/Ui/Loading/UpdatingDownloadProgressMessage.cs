/*
 * Reports one download in one of two shapes, chosen by the constructor. Byte counts leave Duration
 * at 0 and Finished false; a duration sets Finished and leaves the counts at 0, so a reader has to
 * ask Finished first, as LoadingScreen does.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>How far a download has come, or how long it took.</summary>
public sealed class UpdatingDownloadProgressMessage : MessageBase
{
    public UpdatingDownloadProgressMessage(
        object sender, string targetUrl, ulong downloadedBytes, ulong estimatedBytes, ulong bytesPerSecond) : base(sender) =>
        (TargetUrl, DownloadedBytes, EstimatedBytes, BytesPerSecond) = (targetUrl, downloadedBytes, estimatedBytes, bytesPerSecond);

    /// <summary>It is finished.</summary>
    public UpdatingDownloadProgressMessage(object sender, string targetUrl, double duration) : base(sender) =>
        (TargetUrl, Duration, Finished) = (targetUrl, duration, true);

    /// <summary>
    /// LoadingScreen shows what stands between the last slash and the next dot: "a/b/park.v2.bin"
    /// becomes "park".
    /// </summary>
    public string TargetUrl { get; }

    /// <summary>Seconds.</summary>
    public double Duration { get; }

    public ulong DownloadedBytes { get; }
    public ulong EstimatedBytes { get; }
    public ulong BytesPerSecond { get; }
    public bool Finished { get; }
}
