using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>What a server tells that answers the founding as a call of its own.</summary>
public sealed class CreateGuildResult
{
    public bool Success { get; set; }
    public MongoId GuildId { get; set; } = new();
    public MongoId MemberId { get; set; } = new();
    public string GuildName { get; set; } = "";
    public string LanguageCode { get; set; } = "";
}
