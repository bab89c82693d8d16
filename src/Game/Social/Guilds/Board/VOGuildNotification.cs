/*
 * Holds an entry of the board as JSON gives it and turns its type and Params into what is shown.
 * Messages and stickers of users bring their own text and avatar in Params, with an empty string
 * where one is missing; other types get a localized text and the butler's icon.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Guilds;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <inheritdoc/>
public sealed class VOGuildNotification : IGuildNotification
{
    private const string Butler = "char_butler_medium";

    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public GuildNotificationType Type { get; set; }
    public MongoId GuildId { get; set; } = new();
    [JsonProperty("created")] public EpochTime? TimeCreated { get; set; }
    public bool Pinned { get; set; }
    public JObject? Params { get; set; }

    private bool IsOfUser => Type is GuildNotificationType.UserMessage or GuildNotificationType.UserSticker;

    public string? GetUserName() => (string?)Params?["user_name"];

    /// <summary>
    /// The number of the type is part of the text's key: a type with the value 7 reads guild_not_7,
    /// so renumbering the enum would change the texts.
    /// </summary>
    public string GetMessage() =>
        IsOfUser ? (string?)Params?["message"] ?? "" : Loca.Get($"guild_not_{(int)Type}", "user", GetUserName() ?? "");

    public string GetAvatar() => IsOfUser ? (string?)Params?["avatar"] ?? "" : Butler;
}
