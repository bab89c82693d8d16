using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>Something on the guild's board.</summary>
public interface IGuildNotification
{
    MongoId Id { get; }
    GuildNotificationType Type { get; }
    EpochTime? TimeCreated { get; }
    JObject? Params { get; }

    /// <summary>A text, or the name of the sticker's icon.</summary>
    string GetMessage();

    string? GetUserName();

    /// <summary>It stays on top.</summary>
    bool Pinned { get; }

    /// <summary>The name of an icon.</summary>
    string GetAvatar();
}
