using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A reward of the season as it is for the player now.</summary>
/// <param name="Collected">He has taken it.</param>
/// <param name="Unlocked">He has reached its level.</param>
/// <param name="HasPass">Its row is open to him.</param>
public sealed record SeasonPassRewardData(
    SeasonPassType Type, int Level, IAction RewardAction, bool Collected, bool Unlocked, bool HasPass);
