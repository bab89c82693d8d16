using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Economy.Packages;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts a package into the diamond shop that isn't there for everybody.</summary>
public class UnlockPaymentPackageAction : VOAction
{
    [TypeConverter(typeof(PaymentPackagesIdFieldConverter))]
    public string PackageId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        PublisherServices.GetService<VevAravivaZazozed>().AddTemporaryPackage(PackageId);
}
