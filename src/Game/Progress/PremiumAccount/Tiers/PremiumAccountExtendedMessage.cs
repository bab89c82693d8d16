using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>The player has bought a premium account.</summary>
public sealed class PremiumAccountExtendedMessage(object sender, IPremiumAccountTierTemplate tier, int days, bool isExtension)
    : MessageBase(sender)
{
    public IPremiumAccountTierTemplate Tier => tier;

    /// <summary>Without those into which another account was converted.</summary>
    public int Days => days;

    /// <summary>He had one that he could extend.</summary>
    public bool IsExtension => isExtension;
}
