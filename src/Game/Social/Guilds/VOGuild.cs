/*
 * Holds a guild's data as Newtonsoft.Json reads and writes it, and shows it to other code as
 * IGuild. The settable lists belong to the data; the interface gets read-only views of the same
 * lists, so later changes show through.
 */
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
    public string Name { get; set; } = "";
    [JsonProperty("desc")] public string? Description { get; set; }
    public int MaxMembers { get; set; }
    public string LanguageCode { get; set; } = "";
    public EpochTime? Created { get; set; }
    public List<VOGuildMember> GuildMembers { get; set; } = [];
    public int CurrentLevel { get; set; }
    public long CurrentXp { get; set; }
    public int ParticipatedContests { get; set; }
    public VOGuildEvent? ActiveEvent { get; set; }
    public List<string> UnlockedStickers { get; set; } = [];
    public List<string> UnlockedEmblems { get; set; } = [];
    public VOEmblemInfo? Emblem { get; set; }
    public bool Searching { get; set; }

    /// <summary>
    /// Evaluated anew on each enumeration, so it follows changes in GuildMembers. It is kept out of
    /// the JSON, where the members would otherwise stand twice.
    /// </summary>
    [JsonIgnore] public IEnumerable<IGuildMember> Members => GuildMembers.Select(static member => member);

    IReadOnlyList<string> IGuild.UnlockedStickers => UnlockedStickers;
    IReadOnlyList<string> IGuild.UnlockedEmblems => UnlockedEmblems;
}
