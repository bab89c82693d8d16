/*
 * Turns each row of the table "notifications" into a reminder for the client, with text keys and
 * icon name derived from the row: the id "visit" gives "visit_title" and "visit_text".
 */
namespace Halvorn.Fennic.Server.Features.PushNotifications;

/// <summary>What the game reminds of while nobody plays.</summary>
internal sealed class NotificationTemplates(Tables tables) : IFeature
{
    [Templates("util")]
    public IEnumerable<object> GetPushNotificationConfig() => tables.Read<Row>("notifications").Select(row => new
    {
        _id = row.Id, HashkeyHeader = $"{row.Id}_title", HashkeyText = $"{row.Id}_text", Icon = $"icon_{row.Icon}", row.SecondsAfterLogout,
    });

    private sealed record Row(string Id, string Icon, int SecondsAfterLogout);
}
