/*
 * Hands the current player's id, payment id, level and role to the publisher's services, one
 * explicit interface property for each. The values are read anew from IUserManager at every
 * request, not stored here. Id, level and role throw while no manager is registered, whereas the
 * payment id is null then, as it is for 0.
 */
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
    private IUserManager? userManager;

    UserId IPlayerDataProvider<UserId>.Value => new(User.Id);

    /// <summary>The payment service asks from the beginning, and waits as long as there is none.</summary>
    PaymentId IPlayerDataProvider<PaymentId>.Value =>
        new(UserManager?.User.PaymentId is { } id and not 0 ? id.ToString(CultureInfo.InvariantCulture) : null);

    PlayerLevel IPlayerDataProvider<PlayerLevel>.Value => new(User.CurrentLevel);

    PublisherRole IPlayerDataProvider<PublisherRole>.Value => new((int)User.Role);

    /// <summary>
    /// Remembers the manager once it is found; until then each access looks again.
    /// </summary>
    private IUserManager? UserManager => userManager ??= ServiceLocator.Instance?.GetService<IUserManager>();

    private IUser User => UserManager?.User
        ?? throw new InvalidOperationException("Attempted to access user data from marvet core before IUserManager was registered");
}
