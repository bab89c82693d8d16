namespace Halvorn.Fennic.Progress.Actions;

/// <summary>How much a reward stands out from the others.</summary>
public enum FeaturedType
{
    None = 0,
    Featured = 1,
    Special = 2,
}
