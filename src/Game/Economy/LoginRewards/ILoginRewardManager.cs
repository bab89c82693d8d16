using Halvorn.Core.Application;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>Rewards the player for coming again the next day, and reminds him of it.</summary>
public interface ILoginRewardManager : IInitializable;
