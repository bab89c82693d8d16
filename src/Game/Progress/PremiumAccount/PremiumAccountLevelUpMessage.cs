using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.PremiumAccount;

/// <summary>The premium account has reached a new level.</summary>
public sealed class PremiumAccountLevelUpMessage(object sender, uint newLevel) : MessageBase(sender)
{
    public uint NewLevel => newLevel;
}
