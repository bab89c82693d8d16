using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Integrations.PushNotifications;

/// <summary>Writes notes from the server's templates.</summary>
public static class PushNotes
{
    /// <summary>A template that the server doesn't know, and a player who wants no notes, mean that there is none.</summary>
    /// <param name="notes">Who plans them.</param>
    /// <param name="template">Its words.</param>
    /// <param name="type">What it is about.</param>
    /// <param name="subject">The thing that it is about.</param>
    /// <param name="due">When it is to come.</param>
    /// <param name="tokens">Names and values in its text.</param>
    public static void Announce(
        this IPushNotificationsManager notes, string template, PushNotificationType type, MongoId subject, EpochTime due,
        params string[] tokens)
    {
        if (!notes.MaySendNotifications() || notes.GetTemplatesById(template) is not [var words, ..]) return;
        notes.SendNotification(new(Loca.Get(words.TitleKey), Loca.Get(words.TextKey, tokens), due.DateTime, type, subject)
            { LargeIconName = words.Icon });
    }
}
