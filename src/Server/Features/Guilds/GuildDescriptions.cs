/*
 * Stores a guild's description and language together once Enter has let the player in, then
 * touches the Member area so that members' games fetch both.
 */
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Constants;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Lets a lead say what his guild is like.</summary>
internal sealed class GuildDescriptions(Guilds guilds, GameConstants constants) : IFeature
{
    [Call("guild")]
    public string SetDescriptionAndLanguage(Player player, string description, string languageCode)
    {
        var guild = guilds.Enter(player, GuildDeed.Describe).Guild;
        guild.Description = PlainText.Of(description, (int)constants["max_chars_guild_description"], lines: true);
        // Case doesn't matter: "de" is kept as "DE". Unknown codes throw.
        guild.LanguageCode = GuildLanguages.Check(languageCode);
        guild.Touch(GuildArea.Member, player.Now);
        return GuildAnswer.Success;
    }
}
