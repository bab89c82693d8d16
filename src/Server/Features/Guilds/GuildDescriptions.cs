using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Startup;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Lets a lead say what his guild is like.</summary>
internal sealed class GuildDescriptions(Guilds guilds, GameConstants constants) : IFeature
{
    [Call("guild")]
    public string SetDescriptionAndLanguage(Player player, string description, string languageCode)
    {
        var guild = guilds.Enter(player, GuildDeed.Describe).Guild;
        if (!GuildTexts.IsFit(description, 0, (int)constants["max_chars_guild_description"])) throw Guilds.No(GuildAnswer.UnfitText);
        (guild.Description, guild.LanguageCode) = (description.Trim(), GuildLanguages.Check(languageCode));
        return GuildAnswer.Success;
    }
}
