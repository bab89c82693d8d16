namespace Halvorn.Fennic.Server.Features.Stores;

/// <summary>The till of a store.</summary>
internal sealed record StoreTill
{
    public double Money { get; set; }
    public int MoneyCap { get; set; }
}
