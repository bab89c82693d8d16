using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>A package can be bought that could not before, or no longer.</summary>
/// <param name="sender">Who knows the packages.</param>
/// <param name="newPackage">None if one has gone.</param>
public sealed class TemporaryPaymentPackagesChangedMessage(object sender, ZazPaymentPackage? newPackage = null) : MessageBase(sender)
{
    public ZazPaymentPackage? NewPackage => newPackage;
}
