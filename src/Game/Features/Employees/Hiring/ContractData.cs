using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>A contract that the player can choose.</summary>
/// <param name="HireDays">Its length.</param>
/// <param name="Product">The one from his warehouse that pays for it; none if he pays himself.</param>
public sealed record ContractData(int HireDays, IUserProduct? Product = null)
{
    /// <summary>Those that are for sale.</summary>
    public static IReadOnlyList<ContractData> ForSale { get; } = [.. Contract.Lengths.Select(static days => new ContractData(days))];

    /// <summary>Those that the player holds for a team.</summary>
    public static IEnumerable<ContractData> Held(IProductManager products, VOEmployeeTeamTemplate team) =>
        from contract in products.GetWarehouse().GetProducts()
        where contract.Count > 0
        let terms = contract.ProductTemplate.GetExtensionData<SpecialProductEmployee>()
        where terms?.EmployeeTeamId == $"{team.Id}"
        select new ContractData(terms.HireDuration, contract);
}
