namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>A place in a list of donations.</summary>
/// <param name="Donation">What is collected for there.</param>
/// <param name="AddNewSlot">It is free, and something new can be started there.</param>
public record DonationActionSlotData(IGuildDonation? Donation, bool AddNewSlot);
