/*
 * Holds note colours with channels from 0 to 1.
 */
using System.Numerics;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>The colours of notes.</summary>
public static class PushNotificationColors
{
    /// <summary>
    /// 194 / 255 gives about 0.76.
    /// </summary>
    public static Vector4 StandardColor { get; } = new Vector4(255, 194, 19, 255) / 255;
}
