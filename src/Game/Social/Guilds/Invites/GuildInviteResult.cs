using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>What has become of an invitation or application.</summary>
public sealed class GuildInviteResult
{
    /// <summary>One of <see cref="GuildInviteResultState"/>, or another reason.</summary>
    public string Result { get; set; } = "";

    public MongoId Id { get; set; } = new();
    [JsonProperty("from_guild")] public bool SentByGuild { get; set; }
}
