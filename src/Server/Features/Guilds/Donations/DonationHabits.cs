/*
 * Acts for guild members whom nobody plays in what their guild collects for. The constructor hooks
 * two steps into GuildLife: Lead redeems what is complete and starts something new, and Give adds
 * small gifts to what is open. Both work on the guild's donations through GuildDonations, with a
 * sender that SenderOf makes up from the span.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>Lets those members of guilds give something whom nobody plays, and their leads see to what is collected for.</summary>
internal sealed class DonationHabits : IFeature
{
    /// <summary>Of one member.</summary>
    private const double GiftsPerDay = 0.5;

    private const int MostAtOnce = 6, SmallestPercent = 2, LargestPercent = 6;

    private readonly GuildDonations donations;
    private readonly DonationTemplates templates;

    public DonationHabits(GuildLife life, GuildDonations donations, DonationTemplates templates)
    {
        (this.donations, this.templates) = (donations, templates);
        life.Add(Lead);
        life.Add(Give);
    }

    /// <summary>Where a player leads the guild, it is up to him.</summary>
    private void Lead(GuildSpan span)
    {
        if (span.Guild.Lead is not { LivesByHimself: true } lead) return;
        var sender = SenderOf(span, lead);
        var all = GuildDonations.Of(sender);
        // FindAll makes a list of its own, so Redeem may change the book meanwhile. An event that
        // is paid for waits while another one runs, and as long as it isn't redeemed nothing new
        // is started below.
        foreach (var donation in all.FindAll(donation => donation.GoalOf(templates[donation.TemplateId]).CanBeRedeemed))
            if (!IsEvent(templates[donation.TemplateId]) || span.Guild.EventAt(span.Now) is null) donations.Redeem(sender, donation);
        if (all.Exists(donation => donation.Redeemed is null) || span.Times(perDay: 1) == 0) return;
        // What can't be reused is left out once it is in the book, even if it was redeemed.
        var next = templates.All.Where(template => template.MinLevel <= span.Guild.Level
            && (template.Reusable || !all.Exists(donation => donation.TemplateId == template.Id))).ToList();
        if (next.Count > 0) donations.Start(sender, next[span.Luck.Next(next.Count)].Id);
    }

    private void Give(GuildSpan span)
    {
        var members = span.Guild.Members.Count(member => member.LivesByHimself);
        // The rate grows with the members: 8 of them make 4 gifts a day.
        for (var left = span.Times(members * GiftsPerDay, MostAtOnce); left > 0; left--)
        {
            if (span.Somebody(GuildDeed.Donate) is not { } giver) return;
            var sender = SenderOf(span, giver);
            // Looked up anew for each gift, as the one before may have filled the goal.
            var open = GuildDonations.Of(sender).Find(donation => donation.GoalOf(templates[donation.TemplateId]).Collects);
            if (open is null) return;
            var goal = open.GoalOf(templates[open.TemplateId]);
            // Next leaves out its upper bound, so a gift is 2 to 5 percent. At a price of 40, 2
            // percent rounds down to 0 and is raised to 1. Clamp throws if the room is below 1, so
            // this relies on the goal still collecting.
            var gift = Math.Clamp(goal.Price * span.Luck.Next(SmallestPercent, LargestPercent) / 100, 1, goal.Room(100));
            donations.Give(sender, open, gift, gift);
        }
    }

    /// <summary>A guild has one at a time.</summary>
    private static bool IsEvent(DonationTemplate template) => template.Action.Type == "StartGuildEventAction";

    private static GuildSender SenderOf(GuildSpan span, GuildMember member) =>
        new(new Player(span.Documents, member.UserId, span.Now), span.Guild, member);
}
