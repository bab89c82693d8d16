namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>An animal that could become a parent.</summary>
/// <param name="LairStage">How far its shelter has to be built before it breeds.</param>
public readonly record struct Mate(bool IsMale, bool IsAdult, int LairStage);
