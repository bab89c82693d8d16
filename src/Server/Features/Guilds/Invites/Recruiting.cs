using Halvorn.Fennic.Rules.Users;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Users;

namespace Halvorn.Fennic.Server.Features.Guilds.Invites;

/// <summary>Now and then a guild that nobody plays invites a player who has a guild hall and no guild.</summary>
internal sealed class Recruiting(GuildPost post, ServerOptions options) : IFeature
{
    private const string Hall = "building_guild";

    /// <summary>Of the minutes that he plays, it happens in one of so many.</summary>
    private const int Minutes = 90;

    /// <returns>Nothing: he finds the letter in his hall.</returns>
    [Refresh]
    public object? Recruit(Player player)
    {
        if (!options.Neighbours || options.Luck.Next(Minutes) != 0 || player.Read<Membership>().GuildId is not null) return null;
        if (!player.Parks.Any(park => park.Buildings.Exists(building => building.TemplateId == Hall))) return null;
        var letters = GuildPost.OfPerson(player.Documents, player.Id);
        if (letters.Exists(open => open.Letter.FromGuild)) return null;

        var language = PlayerLanguage.Of(player.Read<Account>().Language, Texts.Languages);
        var drawn = Guilds.Find(player.Documents, player.Documents.ListingsOf<Guild>().Draw(options.Luck));
        if (drawn is { Searching: true, FreePlaces: > 0, Lead.LivesByHimself: true } && !letters.Exists(open => open.Guild == drawn)
            && drawn.LanguageCode == language)
            post.Invite(player.Documents, drawn, GuildPeople.Member(player), player.Now);
        return null;
    }
}
