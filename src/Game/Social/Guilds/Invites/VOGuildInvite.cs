using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>An invitation or application as the guild sees it.</summary>
public sealed class VOGuildInvite
{
    [JsonProperty("invite")] public VOGuildInviteBase Data { get; set; } = new();
    public string? Username { get; set; }

    /// <summary>The player's.</summary>
    public int Level { get; set; }

    /// <summary>That of his zoo.</summary>
    public int ZazLevel { get; set; }

    [JsonIgnore] public bool NeedsAdditionalData => Username is null;
}
