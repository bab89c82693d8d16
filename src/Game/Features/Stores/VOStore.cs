namespace Halvorn.Fennic.Features.Stores;

/// <summary>The till of a store.</summary>
public sealed record VOStore
{
    public float Money { get; set; }

    public int MoneyCap { get; set; }
}
