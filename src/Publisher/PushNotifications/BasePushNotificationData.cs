using System.Numerics;

namespace Marvet.PushNotifications;

/// <summary>Something that the player is to be told while he does something else.</summary>
public class BasePushNotificationData
{
    public const int NoId = -1;

    public BasePushNotificationData(string title, string text, DateTime fireTime, int? id = null)
    {
        (Title, Text, FireTime, Group) = (title, text, fireTime, title);
        SetId(id);
    }

    /// <summary>Under which the desktop knows it, or <see cref="NoId"/>.</summary>
    public int Id { get; protected set; }

    /// <summary>It is with the desktop.</summary>
    public bool IsSent { get; internal set; }

    /// <summary>Its time has passed, and it isn't handed over again.</summary>
    public bool WasFired { get; internal set; }

    public string Title { get; set; }
    public string Text { get; set; }

    /// <summary>When it is due, in universal time.</summary>
    public DateTime FireTime { get; set; }

    /// <summary>It comes again and again.</summary>
    public bool IsRepeating { get; set; }

    /// <summary>In hours.</summary>
    public float RepeatInterval { get; set; }

    /// <summary>Red, green, blue and opacity.</summary>
    public Vector4? HeaderColor { get; set; }

    /// <summary>Those of a group are shown together.</summary>
    public string Group { get; set; }

    /// <summary>Without a name, the service's own icon.</summary>
    public string? SmallIconName { get; set; }

    /// <inheritdoc cref="SmallIconName"/>
    public string? LargeIconName { get; set; }

    /// <summary>Its place among those that wait, from 1.</summary>
    public int BadgeNumber { get; set; }

    protected virtual void SetId(int? id) => Id = id ?? NoId;
}
