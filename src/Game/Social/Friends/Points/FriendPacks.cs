using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Counts the packs of cards that the player has for helping friends, or could have for his friend points.</summary>
public static class FriendPacks
{
    private const int UsualPrice = 10;

    /// <summary>In friend points.</summary>
    public static long Price => ServiceLocator.GetService<IGameConstants>() is { constantsReceived: true } constants
        ? (long)constants.GetNumber(Friendship.PackPrice) : UsualPrice;

    public static long Points => ServiceLocator.GetService<IBalanceProvider>().GetBalance(Currency.Friend_point);

    public static int Owned => ServiceLocator.GetService<IBoosterManager>().GetBoosterAmount(Friendship.Pack);

    public static long Claimable => Owned + (Price > 0 ? Points / Price : 0);
}
