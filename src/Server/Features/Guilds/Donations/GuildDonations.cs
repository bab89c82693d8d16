/*
 * Runs a guild's collections from start to reward. Each call goes through guilds.Enter, which
 * yields the sender that everything else works on. Start adds a donation to the guild's
 * DonationBook, Donate takes the money and lets Give count it, and Redeem grants the reward once
 * the goal allows it. All three end in Note, which writes to the "donations" journal and touches
 * the guild so that members' games look again. The history and the ranking of lately given money
 * read that journal, while the ranking of a single donation reads its own Givers.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Bank;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Guilds.Donations;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Guilds.Board;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.SystemLog;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>Collects money in guilds, and gives them what they have collected for.</summary>
internal sealed class GuildDonations(
    Guilds guilds, DonationTemplates templates, Payments payments, PlayerModifiers modifiers, Rewards rewards, MessageBoards boards,
    GameConstants constants) : IFeature
{
    private const int LongestPage = 100;
    /// <summary>
    /// Give writes this type and GetGuildDonationRanking looks for it. Journals already hold it, so
    /// changing it would drop earlier gifts from the ranking.
    /// </summary>
    private const string Donated = "donated";

    [Call("guild")]
    public IEnumerable<object> RefreshDonations(Player player, string guildId) =>
        Of(guilds.Enter(player, GuildDeed.Look, guildId)).Select(donation => new
        {
            _id = donation.Id, donation.TemplateId, donation.Donated, donation.Created, donation.Redeemed,
        });

    [Call("guild")]
    public object StartDonation(Player player, string donationTemplateId, string guildId) =>
        Done(Start(guilds.Enter(player, GuildDeed.RunDonations, guildId), donationTemplateId));

    [Call("guild")]
    public object RedeemDonation(Player player, string donationId, string guildId)
    {
        var sender = guilds.Enter(player, GuildDeed.RunDonations, guildId);
        // The id is sought only among the donations of the guild just entered, so one of another
        // guild ends in Failed.
        return Done(Redeem(sender, Of(sender).Find(donation => donation.Id == donationId) ?? throw Guilds.No(GuildAnswer.Failed)));
    }

    /// <summary>Of his game's total nothing is believed: others may have given something meanwhile.</summary>
    [Command]
    public object Donate(Player player, string donationId, Price pricePayed)
    {
        var sender = guilds.Enter(player, GuildDeed.Donate);
        if (Of(sender).Find(donation => donation.Id == donationId) is not { } donation) throw Guilds.No(GuildAnswer.NotNeeded);
        var template = templates[donation.TemplateId];
        // Lets through only a balance price above zero in the template's own currency. A negative
        // amount would lower what has been collected.
        if (pricePayed is not BalancePrice(> 0 and var amount, var currency) || currency != template.Price.Currency)
            throw new Refusal($"{template.Id} can't be paid for with that.");

        var active = modifiers.For(player);
        // A gift that is too large is refused whole, not cut down to what fits. The room is worked
        // out with the giver's bonus percentage, because the bonus counts towards the goal too.
        if (amount > donation.GoalOf(template).Room(active.DonationPercent)) throw Guilds.No(GuildAnswer.NotNeeded);
        // Payment comes before Give: if it throws, neither the donation nor any experience has
        // changed.
        payments.Take(player, pricePayed);
        return new { MemberXp = Give(sender, donation, amount, active.Donation(amount)) };
    }

    /// <summary>What each member has given lately, apart for each currency.</summary>
    [Call("guild")]
    public IEnumerable<object> GetGuildDonationRanking(Player player, string guildId)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        // The type is checked before the entry is read as a gift, since "started" and "redeemed"
        // entries have no amount or currency and .Value would throw on them. Grouping by currency
        // first keeps coins and premium money from being added up together.
        return JournalOf(sender).Entries
            .Where(entry => entry.Type == Donated && entry.Created >= sender.Now - DonationRanking.Period)
            .Select(static entry => entry.Params.Deserialize<LogEntry>(Wire.Options)!)
            .GroupBy(static gift => gift.Currency!.Value, gift => KeyValuePair.Create(IdOf(gift), gift.Amount!.Value))
            .SelectMany(gifts => Ranking(sender.Guild, gifts.Key, gifts));

        // Gifts from before their log knew ids are told apart by name.
        string IdOf(LogEntry gift) => gift.MemberId ?? sender.Guild.Members.Find(member => member.Name == gift.MemberUsername)?.Id ?? "";
    }

    [Call("guild")]
    public object GetGuildDonationRankingForDonation(Player player, string guildId, string donationId)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        var donation = Of(sender).Find(donation => donation.Id == donationId);
        // An unknown donation gives an empty list, not a refusal. Otherwise the amounts come from
        // Givers, which covers the donation's whole time and not just the ranking period.
        return new
        {
            DonationId = donationId,
            Entries = donation is null ? []
                : Ranking(sender.Guild, templates[donation.TemplateId].Price.Currency, donation.Givers),
        };
    }

    /// <param name="player">Who asks.</param>
    /// <param name="guildId">His own guild.</param>
    /// <param name="filters">The types that are wanted; none for all.</param>
    /// <param name="timestamp">In milliseconds. Older entries are wanted.</param>
    /// <param name="count">How many.</param>
    [Call("guild")]
    public object GetGuildDonationHistory(
        Player player, string guildId, string[]? filters, [Range(0, Journal.EndOfTime)] long timestamp, [Range(1, LongestPage)] int count)
    {
        var sender = guilds.Enter(player, GuildDeed.Look, guildId);
        // Both ids are read from the stored parameters by name, and GetProperty throws if one is
        // missing. The first two members of LogEntry must therefore go on being stored as
        // "donation_id" and "template_id".
        return new
        {
            Logs = JournalOf(sender).Before(DateTimeOffset.FromUnixTimeMilliseconds(timestamp), count, filters).Select(entry => new
            {
                _id = entry.Id, entry.Type, entry.Created, entry.Params, GuildId = sender.Guild.Id,
                DonationId = entry.Params.GetProperty("donation_id"), DonationTemplateId = entry.Params.GetProperty("template_id"),
            }),
        };
    }

    /// <summary>
    /// This is the book's own list, not a copy: Start adds to it directly.
    /// </summary>
    public static List<Donation> Of(GuildSender sender) => sender.Get<DonationBook>().Donations;

    public Donation Start(GuildSender sender, string templateId)
    {
        // Holds open and redeemed donations of this template alike. The checks below rely on their
        // order: after the one for open donations, whatever is left here has been redeemed.
        var former = Of(sender).FindAll(donation => donation.TemplateId == templateId);
        // Find is used because the id comes from the game: an unknown one gets the same answer as
        // a guild level that is too low.
        if (templates.Find(templateId) is not { } template || template.MinLevel > sender.Guild.Level) throw Guilds.No(GuildAnswer.Failed);
        // Only an open donation for the same template stands in the way; those for other templates
        // may run beside it.
        if (former.Exists(donation => donation.Redeemed is null)) throw Guilds.No(GuildAnswer.AlreadyStarted);
        if (former.Count > 0 && !template.Reusable) throw Guilds.No(GuildAnswer.AlreadyUsed);
        var donation = new Donation { TemplateId = templateId, Created = sender.Now };
        Of(sender).Add(donation);
        Note(sender, donation, "started");
        boards.Tell(sender, GuildNotificationType.DonationStarted);
        return donation;
    }

    public Donation Redeem(GuildSender sender, Donation donation)
    {
        var template = templates[donation.TemplateId];
        if (donation.Redeemed is not null) throw Guilds.No(GuildAnswer.AlreadyRedeemed);
        if (!donation.GoalOf(template).CanBeRedeemed) throw Guilds.No(GuildAnswer.Failed);
        // The reward comes before the mark. If the action throws, as StartGuildEvent does while
        // another event runs, Redeemed is still null and the guild can try again later.
        rewards.Grant(sender.Player, [template.Action]);
        donation.Redeemed = sender.Now;
        Note(sender, donation, "redeemed");
        boards.Tell(sender, GuildNotificationType.DonationRedeemed);
        return donation;
    }

    /// <param name="sender">The giver.</param>
    /// <param name="donation">What it is for.</param>
    /// <param name="amount">What he has given.</param>
    /// <param name="counted">The same with his bonus.</param>
    /// <returns>The experience that he gets as a member. His guild gets as much.</returns>
    public long Give(GuildSender sender, Donation donation, long amount, long counted)
    {
        // The two sums differ on purpose: the goal grows by the amount with bonus, the giver's own
        // total by what he paid. With amount 100 and counted 120, Donated rises by 120 and his
        // entry in Givers by 100.
        var currency = templates[donation.TemplateId].Price.Currency;
        donation.Donated += counted;
        donation.Givers[sender.Member.Id] = donation.Givers.GetValueOrDefault(sender.Member.Id) + amount;
        // Premium money is first turned into its worth in coins, so that one constant serves both
        // currencies. The division drops the rest: a worth of 250 at 100 coins per point gives 2.
        // The bonus earns no experience, as amount is used and not counted.
        var worth = currency == Currency.Premium ? DiamondExchange.CoinsFor(amount, constants[DiamondExchange.Rate]) : amount;
        var xp = worth / (long)constants["guild_donation_coins_per_xp"];
        // Two separate grants of the same size: this one is for the member within the guild, the
        // next for the guild itself.
        guilds.GrantXp(sender.Guild, sender.Member, xp, sender.Now);
        guilds.GrantXp(sender.Player.Documents, sender.Guild, xp, sender.Now);
        Note(sender, donation, Donated, amount, currency);
        return xp;
    }

    private static object Done(Donation donation) => new { Result = GuildAnswer.Success, DonationId = donation.Id };

    private static Journal JournalOf(GuildSender sender) => sender.Get<Journal>("donations");

    /// <summary>
    /// Amount and currency are given only for gifts and stay null for "started" and "redeemed". The
    /// member's name is stored beside his id, so the history can still name him after he has left.
    /// </summary>
    private static void Note(GuildSender sender, Donation donation, string type, long? amount = null, Currency? currency = null)
    {
        JournalOf(sender).Add(
            sender.Now, type, new LogEntry(donation.Id, donation.TemplateId, sender.Member.Id, sender.Member.Name, amount, currency));
        sender.Guild.Touch(GuildArea.Donations, sender.Now);
    }

    /// <summary>Those who have left are no longer told of.</summary>
    private static IEnumerable<object> Ranking(Guild guild, Currency currency, IEnumerable<KeyValuePair<string, long>> gifts) =>
        from gift in gifts
        group gift.Value by gift.Key into all
        let member = guild.Members.Find(member => member.Id == all.Key)
        where member is not null
        select new { MemberId = member.Id, member.Name, Currency = currency, Amount = all.Sum() };

    private sealed record LogEntry(
        string DonationId, string TemplateId, string? MemberId, string MemberUsername, long? Amount, Currency? Currency);
}
