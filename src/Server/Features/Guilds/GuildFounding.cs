/*
 * Creates guilds in two ways. CreateGuild checks a player's wish, takes the price and calls
 * FoundBy, which makes him the lead. FoundAll runs at server start and fills a server without
 * guilds from the tables, with neighbours and townsfolk as members. Both ways get the guild
 * document from Found and add members with guilds.Join, setting roles afterwards.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds.Emblems;
using Halvorn.Fennic.Server.Features.Neighbours;
using Halvorn.Fennic.Server.Features.SystemLog;

namespace Halvorn.Fennic.Server.Features.Guilds;

/// <summary>Founds guilds: those of players, who pay for it, and those that are there from the start.</summary>
internal sealed class GuildFounding(
    Tables tables, Guilds guilds, GuildPeople people, Townsfolk townsfolk, EmblemTemplates emblems, Payments payments,
    GameConstants constants) : IFeature
{
    [Command]
    public object CreateGuild(Player player, string guildName, string languageCode, Currency currency, Price pricePayed)
    {
        var name = PlainText.Of(guildName, GuildTexts.LongestName);
        // These checks all come before the payment, so a refusal here costs the player nothing.
        if (player.Read<Membership>().GuildId is not null) throw Guilds.No(GuildAnswer.InGuild);
        if (!GuildTexts.IsName(name)) throw Guilds.No(GuildAnswer.UnfitText);
        if (player.Documents.ListingsOf<Guild>().HasName(name)) throw Guilds.No(GuildAnswer.NameTaken);
        // The currency is part of the option's key: Premium looks for
        // "create_guild_price_premium". Without such an option that currency is refused.
        var price = payments.FindBuyOption($"create_guild_price_{currency}".ToLowerInvariant());
        payments.TakeAgreed(player, price ?? throw new Refusal("Guilds can't be paid for with that."), pricePayed);
        var (guild, lead) = FoundBy(player, name, languageCode);
        return new { GuildId = guild.Id, GuildName = guild.Name, MemberId = lead.Id, guild.LanguageCode, guild.Created };
    }

    /// <summary>The player leads a new guild. Its name is free, and he is in no other one.</summary>
    public (Guild Guild, GuildMember Lead) FoundBy(Player player, string name, string languageCode)
    {
        var guild = Found(player.Documents, ObjectId.New(), name, languageCode, player.Now);
        // Who founds a guild wants to have others in it.
        guild.Searching = true;
        var lead = guilds.Join(player.Documents, guild, GuildPeople.Member(player), player.Now);
        lead.Role = GuildMemberRole.Lead;
        player.Documents.Get<Journal>(guild.Id).Add(player.Now, "guild_created", new { Username = lead.Name });
        return (guild, lead);
    }

    [ServerStart]
    public void FoundAll(Turn turn)
    {
        // A single guild, even a player's, is enough to skip all of this, so later changes to the
        // table don't reach a server that has guilds.
        if (turn.Documents.ListingsOf<Guild>().Count() > 0) return;
        var neighbours = tables.Read<Settler>("neighbours").ToLookup(neighbour => neighbour.Guild);
        // Counts on across all guilds, so that no place among the townsfolk is used twice.
        var next = 0;
        foreach (var row in tables.Read<Row>("guilds"))
        {
            // LivedUntil must be set to now below: from its default, GuildLife would count
            // centuries as passed and let its longest span go by at the first visit.
            var guild = Found(turn.Documents, ObjectId.Of($"guild {row.Id}"), row.Name, row.Language, turn.Now);
            (guild.Description, guild.Searching) = (row.Description, row.Searching);
            (guild.LivedUntil, guild.MaxMembers) = (turn.Now, Math.Max(guild.MaxMembers, row.Members + row.Free));
            guilds.GrantXp(turn.Documents, guild, row.Xp, turn.Now);
            emblems.Equip(guild, row.Id);
            // Neighbours assigned to this guild come first and so take the leading places.
            // Townsfolk only fill up to row.Members; a guild without neighbours gets an empty list
            // here.
            var founders = neighbours[row.Id]
                .Select(neighbour => people.Member(Neighbourhood.IdOf(neighbour.Name), neighbour.Name, neighbour.Level, neighbour.Theme)).ToList();
            while (founders.Count < row.Members) founders.Add(people.Member(townsfolk[next++]));
            foreach (var (place, founder) in founders.Index())
            {
                var member = guilds.Join(turn.Documents, guild, founder, turn.Now);
                // With 20 members, 20 / 6 gives 3: place 0 leads, places 1 to 3 are co-leads, the
                // rest plain members. Below 6 members there are no co-leads.
                member.Role = place == 0 ? GuildMemberRole.Lead : place <= row.Members / 6 ? GuildMemberRole.CoLead : GuildMemberRole.Member;
                // Experience falls with the place: of 12000, the lead gets 6000, the next 4000,
                // the third 3000.
                guilds.GrantXp(guild, member, row.Xp / (place + 2), turn.Now);
            }
        }
    }

    private Guild Found(Documents documents, string id, string name, string language, DateTimeOffset now) => documents.Add(id, new Guild
    {
        Id = id, Name = name, LanguageCode = GuildLanguages.Check(language), Created = now,
        MaxMembers = (int)constants["guild_initial_max_members"],
    });

    private sealed record Settler(string Name, int Level, string Theme, string Guild);

    private sealed record Row(string Id, string Name, string Language, long Xp, int Members, int Free, bool Searching, string Description);
}
