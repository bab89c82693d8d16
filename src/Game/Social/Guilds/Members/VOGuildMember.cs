/*
 * Holds one member's data as exchanged in JSON, with explicit names where those of the properties
 * differ, such as current_xp for XP. GuildMemberManager changes Role in place through the setter,
 * while views read the same object through IGuildMember.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <inheritdoc/>
public sealed class VOGuildMember : IGuildMember
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public MongoId UserId { get; set; } = new();
    [JsonProperty("user_name")] public string Username { get; set; } = "";
    public MongoId GuildId { get; set; } = new();
    public GuildMemberRole Role { get; set; }
    public string AvatarId { get; set; } = "";
    [JsonProperty("current_level")] public int Level { get; set; }
    public int UserLevel { get; set; }
    [JsonProperty("current_xp")] public long XP { get; set; }
    public EpochTime? Created { get; set; }
}
