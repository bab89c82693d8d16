namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>
/// Words each reason that the server can give for each popup that tells one: the client puts the reason into the popup's key, where these
/// have a star. A popup that needs words of its own has them in the texts under the whole key.
/// </summary>
internal sealed class GuildAnswerTexts(Tables tables) : IFeature
{
    public static readonly string[] Popups =
    [
        "popup_guild_creation_failed_*", "guild_description_failed_text_*",
        "guild_invite_creation_failed_text_*", "guild_invite_accept_failed_text_*", "guild_invite_decline_failed_text_*",
        "guild_invite_creation_from_guild_failed_text_*", "guild_invite_accept_from_guild_failed_text_*",
        "guild_invite_decline_from_guild_failed_text_*", "guild_invite_remove_from_guild_failed_text_*",
        "guild_contest_participate_failed_text_*", "guild_popup_donation_start_failed_*_text", "guild_popup_donation_redeem_failed_*_text",
        "guild_popup_donate_failed_*_text",
    ];

    [Texts]
    public IEnumerable<Text> GetTexts() =>
        from popup in Popups from row in tables.Read<Row>("guild_answers") select new Text(popup.Replace("*", row.Reason), row.En, row.De);

    private sealed record Row(string Reason, string En, string De);
}
