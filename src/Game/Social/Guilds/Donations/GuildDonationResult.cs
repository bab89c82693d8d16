namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Whether a donation has been started, or redeemed.</summary>
public sealed class GuildDonationResult
{
    /// <summary>One of <see cref="GuildDonationResultState"/>.</summary>
    public string Result { get; set; } = "";

    public string DonationId { get; set; } = "";
}
