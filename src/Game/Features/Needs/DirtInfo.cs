using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The cells of an enclosure on which dirt lies.</summary>
public sealed record DirtInfo(IReadOnlyList<Cell> SimpleDirt, IReadOnlyList<Cell> HeavyDirt);
