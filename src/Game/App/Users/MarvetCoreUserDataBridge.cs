using System.Globalization;
using Halvorn.Core.Service;
using Marvet.Services.Core;
using Marvet.Services.PlayerData;
using PublisherRole = Marvet.Services.PlayerData.UserRole;

namespace Halvorn.Fennic.App.Users;

/// <summary>Tells the publisher's services who plays.</summary>
public sealed class MarvetCoreUserDataBridge : IService,
    IPlayerDataProvider<UserId>, IPlayerDataProvider<PaymentId>, IPlayerDataProvider<PlayerLevel>, IPlayerDataProvider<PublisherRole>
{
    UserId IPlayerDataProvider<UserId>.Value => new(User.Id);

    /// <summary>The payment service asks from the beginning, and waits as long as there is none.</summary>
    PaymentId IPlayerDataProvider<PaymentId>.Value =>
        new(User.PaymentId is 0 ? null : User.PaymentId.ToString(CultureInfo.InvariantCulture));

    PlayerLevel IPlayerDataProvider<PlayerLevel>.Value => new(User.CurrentLevel);

    PublisherRole IPlayerDataProvider<PublisherRole>.Value => new((int)User.Role);

    private static IUser User => ServiceLocator.GetService<IUserManager>().User;
}
