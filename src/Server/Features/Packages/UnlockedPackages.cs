namespace Halvorn.Fennic.Server.Features.Packages;

/// <summary>Puts packages into a player's diamond shop that are not there for everybody.</summary>
internal sealed class UnlockedPackages(PaymentTemplates templates) : IFeature
{
    [UserRecord]
    public IEnumerable<Package> UnlockedPaymentPackages(Player player) => templates.Packages.Where(package => Has(player, package));

    public bool Has(Player player, Package package) => player.Get<Unlocked>().Ids.Contains(package.Id);

    [Action]
    public void UnlockPaymentPackage(Player player, string packageId) => player.Get<Unlocked>().Ids.Add(packageId);

    /// <param name="packageId">The store's name for it.</param>
    [Action]
    public void RemovePaymentPackage(Player player, string packageId) => player.Get<Unlocked>().Ids
        .ExceptWith(templates.Packages.Where(package => package.PackageId == packageId).Select(package => package.Id));

    [Document("UnlockedPackages")]
    private sealed class Unlocked
    {
        public HashSet<string> Ids { get; set; } = [];
    }
}
