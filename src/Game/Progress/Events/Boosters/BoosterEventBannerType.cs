namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>What the banner of a bundle tells.</summary>
public enum BoosterEventBannerType
{
    QuantityDiscount = 0,
    PercentDiscount = 1,
}
