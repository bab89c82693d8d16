using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Takes what members give to their guild.</summary>
public interface IGuildDonationManager : IGuildSubManager
{
    /// <summary>The donations must be fetched before they are shown.</summary>
    bool DonationsOutdated { get; set; }

    void ShowWindow();

    void ShowHistoryWindow();

    IReadOnlyList<IGuildDonationTemplate> GetGuildDonationTemplates();

    /// <summary>None before they have come for the first time.</summary>
    IReadOnlyList<IGuildDonation>? GetActiveDonations();

    IGuildDonationTemplate? GetDonationTemplate(string templateId);

    IGuildDonation? GetActiveDonationForTemplate(IGuildDonationTemplate template);

    IReadOnlyList<GuildDonationRankingEntry>? DonationRankingEntries { get; }

    void RefreshDonations();

    void RefreshRanking();

    void RefreshRankingForDonation(string donationId);

    void Donate(IGuildDonation donation, int amount);

    void StartDonation(IGuildDonationTemplate template);

    void RedeemDonation(IGuildDonation donation);

    /// <summary>A line of the history.</summary>
    Entry FormatLogEntry(VOGuildDonationLogEntry entry);

    /// <summary>The player has been in the guild for long enough. Contests ask it too.</summary>
    bool MayDonate();

    void ShowDonationBlockedPopup();
}
