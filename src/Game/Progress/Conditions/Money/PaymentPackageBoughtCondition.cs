/*
 * Finds one package by its id and takes the number of purchases from it, each time the temporary
 * packages change.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy.Packages;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>Counts how often a package that is on offer has been bought.</summary>
public class PaymentPackageBoughtCondition : VOCondition
{
    [TypeConverter(typeof(PaymentPackagesPackageIdFieldConverter))]
    public string PackageId { get; set; } = "";

    public override string GetTaskText() => "";

    protected override void Init() => RefreshOn<TemporaryPaymentPackagesChangedMessage>();

    /// <summary>
    /// The package keeps the count, so a package that isn't found gives 0.
    /// </summary>
    protected override long CalcProgress() =>
        PublisherServices.GetService<VevAravivaZazozed>().GetPackageById(PackageId)?.BoughtAmount ?? 0;
}
