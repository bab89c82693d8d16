namespace Halvorn.Fennic.Rules.Waste;

/// <summary>What became of the litter at the bins.</summary>
/// <param name="Collected">Pieces that cleaners took out.</param>
/// <param name="Emptied">Bins that they emptied.</param>
/// <param name="Handled">Litter that went into bins, in hundredths of a piece.</param>
public readonly record struct BinRound(int Collected, int Emptied, int Handled);
