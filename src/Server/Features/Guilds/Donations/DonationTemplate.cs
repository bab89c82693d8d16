using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>Something that guilds can collect for.</summary>
/// <param name="MinLevel">Of the guild.</param>
/// <param name="Reusable">It can be collected for again once the guild has got it.</param>
/// <param name="Action">What the guild gets.</param>
internal sealed record DonationTemplate(string Id, int MinLevel, bool Reusable, BalancePrice Price, Entry Action);
