using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>What the server has made of the founding.</summary>
public sealed class CreateGuildResponse
{
    public string GuildId { get; set; } = "";

    /// <summary>As it is stored.</summary>
    public string GuildName { get; set; } = "";

    public string MemberId { get; set; } = "";
    public string LanguageCode { get; set; } = "";
    public EpochTime? Created { get; set; }
}
