using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;

/// <summary>The player has taken the presents of the day.</summary>
public sealed class PremiumDailyBonusCollectedMessage(object sender) : MessageBase(sender);
