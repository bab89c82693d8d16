using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy.Packages;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Takes an unlocked package out of the diamond shop again.</summary>
public class RemovePaymentPackageAction : VOAction
{
    /// <summary>The store's name for it.</summary>
    [TypeConverter(typeof(PaymentPackagesPackageIdFieldConverter))]
    public string PackageId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        PublisherServices.GetService<VevAravivaZazozed>().RemoveTemporaryPackage(PackageId);
}
