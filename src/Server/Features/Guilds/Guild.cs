using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Guilds.Emblems;
using Halvorn.Fennic.Server.Features.Guilds.Events;
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>
/// A guild, which all its members share: it belongs to no player but to its own id. Each feature keeps what it has to say of a guild in a
/// document of its own under the same id, <c>sender.Get&lt;Board&gt;()</c>, so that this one stays small.
/// </summary>
[Document("Guild")]
internal sealed class Guild : IListed
{
    public string Id { get; set; } = "";
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";

    /// <summary>In upper case.</summary>
    public string LanguageCode { get; set; } = "";

    public DateTimeOffset Created { get; set; }
    public int MaxMembers { get; set; }
    public long Xp { get; set; }
    public int Level { get; set; } = 1;
    public int ParticipatedContests { get; set; }

    /// <summary>Players may apply.</summary>
    public bool Searching { get; set; }

    public List<string> UnlockedStickers { get; set; } = ["start_pack"];
    public List<string> UnlockedEmblems { get; set; } = ["start_emblem_pack"];
    public GuildEmblem Emblem { get; set; } = new();
    public List<GuildMember> Members { get; set; } = [];

    /// <summary>The last one that it has started.</summary>
    public GuildEvent? ActiveEvent { get; set; }

    /// <summary>When something last changed in each corner of the guild: that is what its members' games ask each minute.</summary>
    public Dictionary<GuildArea, DateTimeOffset> Changes { get; set; } = [];

    /// <summary>Until then its people have lived who live by themselves.</summary>
    public DateTimeOffset LivedUntil { get; set; }

    [JsonIgnore] public GuildMember? Lead => Members.Find(member => member.Role == GuildMemberRole.Lead);
    [JsonIgnore] public int FreePlaces => Math.Max(0, MaxMembers - Members.Count);

    Listing IListed.Listing => new(Xp, Name, LanguageCode, FreePlaces, Searching);

    /// <returns>None if nothing is left of it.</returns>
    public GuildEvent? EventAt(DateTimeOffset now) => ActiveEvent is { } started && now < started.RemoveDate ? started : null;

    public GuildMember? MemberOf(string userId) => Members.Find(member => member.UserId == userId);

    /// <summary>
    /// Lets the games of all members look again. Games compare whole seconds, so what changes twice in one is moved on to the next.
    /// </summary>
    public void Touch(GuildArea area, DateTimeOffset now)
    {
        var second = DateTimeOffset.FromUnixTimeSeconds(now.ToUnixTimeSeconds());
        Changes[area] = Changes.TryGetValue(area, out var last) && last >= second ? last.AddSeconds(1) : second;
    }
}
