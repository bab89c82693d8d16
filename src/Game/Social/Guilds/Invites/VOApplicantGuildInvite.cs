using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>An invitation or application as the player sees it.</summary>
public sealed class VOApplicantGuildInvite
{
    [JsonProperty("invite")] public VOGuildInviteBase Data { get; set; } = new();
    public string? GuildName { get; set; }
    public string? LanguageCode { get; set; }

    [JsonIgnore] public bool NeedsAdditionalData => GuildName is null || LanguageCode is null;
}
