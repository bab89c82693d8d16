using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Events;
using Halvorn.Fennic.Social.Guilds.Members;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds;

/// <inheritdoc/>
public sealed class VOGuild : IGuild
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("desc")] public string? Description { get; set; }
    [JsonProperty("max_members")] public int MaxMembers { get; set; }
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
    [JsonProperty("created")] public EpochTime? Created { get; set; }
    [JsonProperty("guild_members")] public List<VOGuildMember> GuildMembers { get; set; } = [];
    [JsonProperty("current_level")] public int CurrentLevel { get; set; }
    [JsonProperty("current_xp")] public long CurrentXp { get; set; }
    [JsonProperty("participated_contests")] public int ParticipatedContests { get; set; }
    [JsonProperty("active_event")] public VOGuildEvent? ActiveEvent { get; set; }
    [JsonProperty("unlocked_stickers")] public List<string> UnlockedStickers { get; set; } = [];
    [JsonProperty("unlocked_emblems")] public List<string> UnlockedEmblems { get; set; } = [];
    public VOEmblemInfo? Emblem { get; set; }
    [JsonProperty("searching")] public bool Searching { get; set; }

    [JsonIgnore] public IEnumerable<IGuildMember> Members => GuildMembers.Select(static member => member);

    IReadOnlyList<string> IGuild.UnlockedStickers => UnlockedStickers;
    IReadOnlyList<string> IGuild.UnlockedEmblems => UnlockedEmblems;
}
