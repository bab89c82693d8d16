/*
 * Reads the payment flag of the user, and reads it again whenever the temporary payment packages
 * change.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Packages;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The player has paid for diamonds before.</summary>
public class AnyPaymentPackageBoughtCondition : StateCondition<TemporaryPaymentPackagesChangedMessage>
{
    protected override bool IsSo => ServiceLocator.GetService<IUserManager>().User.HasPayedPremium;
}
