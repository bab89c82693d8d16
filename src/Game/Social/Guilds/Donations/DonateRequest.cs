using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>
/// The player gives something to his guild. The server adds it to what others give meanwhile; if no more is needed, he has it back.
/// </summary>
public sealed class DonateRequest : BasePaymentRequest
{
    private readonly VOGuildDonation donation;
    private readonly VOPrice price;

    /// <summary>With the bonus that he was shown when he chose.</summary>
    private readonly int counted;

    public DonateRequest(VOGuildDonation donation, VOPrice price) : base(price)
    {
        (this.donation, this.price) = (donation, price);
        counted = (int)ModifierProvider.Current.Donation(price.Amount);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "donate";

    private static IGuildManager Guilds => ServiceLocator.GetService<IGuildManager>();

    /// <summary>He is told why, and nothing else is wrong.</summary>
    public override void ActionFailed(ExecutionBatchResult result)
    {
        RefundPrice();
        Guilds.GetDonationManager().DonationsOutdated = true;
        Bus.Publish(new DonationDonatedMessage(
            this, $"{donation.Id}", (int)price.Amount, 0, result.Data?.Value<string>("reason") ?? GuildDonationResultState.FAILED));
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        donation.Donated += counted;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("member_id", Guilds.UserMember?.Id);
        data.Add("donation_id", donation.Id);
        data.Add("donation_donated", donation.Donated);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        Guilds.GetDonationManager().DonationsOutdated = true;
        if (response.Result != 0) return;
        Bus.Publish(new DonationDonatedMessage(this, $"{donation.Id}", counted, response.Data?.Value<float>("member_xp") ?? 0));
        // It has brought experience to him and to the guild.
        ServiceLocator.GetService<GuildService>().GetGuild();
    }

    /// <summary>The next list of donations says how much there really is.</summary>
    protected override bool RevertExecution() => true;
}
