namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>What has come of a breeding.</summary>
public sealed class FinishedResponse
{
    public bool Success { get; set; }

    public BreedingBabyData[] Babies { get; set; } = [];
}
