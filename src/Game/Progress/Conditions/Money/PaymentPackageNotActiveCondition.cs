/*
 * Holds while the package service finds nothing under PackageId, and asks again when the temporary
 * packages change; an id that is unknown there therefore counts as not active too.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy.Packages;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The diamond shop doesn't offer a package.</summary>
public class PaymentPackageNotActiveCondition : StateCondition<TemporaryPaymentPackagesChangedMessage>
{
    [TypeConverter(typeof(PaymentPackagesPackageIdFieldConverter))]
    public string PackageId { get; set; } = "";

    protected override bool IsSo => PublisherServices.GetService<VevAravivaZazozed>().GetPackageById(PackageId) is null;
}
