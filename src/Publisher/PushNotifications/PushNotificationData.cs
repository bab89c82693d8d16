using System.Globalization;

namespace Marvet.PushNotifications;

/// <summary>A note of one of the kinds that the game has. A kind is its id; without one it gets a number beyond them.</summary>
public class PushNotificationData<T>(string title, string text, DateTime fireTime, T? kind = null)
    : BasePushNotificationData(title, text, fireTime, kind is { } known ? Convert.ToInt32(known, CultureInfo.InvariantCulture) : null)
    where T : struct, Enum
{
    private static int s_idCounter;
    private static int? s_max;

    protected override void SetId(int? id)
    {
        s_max ??= Enum.GetValues<T>().Max(static value => Convert.ToInt32(value, CultureInfo.InvariantCulture));
        s_idCounter = Math.Max(s_idCounter, s_max.Value);
        Id = id ?? ++s_idCounter;
    }
}
