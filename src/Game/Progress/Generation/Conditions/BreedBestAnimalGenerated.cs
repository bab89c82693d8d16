namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to breed the best animal that the player has.</summary>
[ConditionGenerator("AnimalsBredCondition")]
public sealed class BreedBestAnimalGenerated : VOGeneratableAmountCondition;
