using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>So much fuel for a price.</summary>
public sealed record FuelPackage(string Id, int FuelAmount, IPrice Price)
{
    public string IconName => $"icon_{Id}";
}
