using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>The module of a toy that lies in an enclosure for the length of one game.</summary>
public interface IPlayModule
{
    /// <summary>Where it lies or is to go; none until a place has been found.</summary>
    Cell? NextCell { get; }

    /// <summary>A swipe that begins near these throws it.</summary>
    CellSet? HotCells { get; }

    EnclosureDataProvider Enclosure { get; }
    GameEntity Owner { get; set; }

    /// <summary>It can't be played with at present.</summary>
    bool Disabled { get; set; }

    /// <summary>Chooses a cell near an animal.</summary>
    /// <param name="usedCells">Those of the other toys.</param>
    /// <param name="minRadius">How far it keeps from them if there is room.</param>
    /// <param name="animals">Near whom; without them, anybody in the enclosure.</param>
    void FindRandomFreeCell(IReadOnlyList<Cell> usedCells, int minRadius, IReadOnlyList<AnimalMotionModule>? animals);

    /// <param name="initial">It is put there, and not thrown.</param>
    void MoveToFreeSpace(bool initial);

    void ResetVisualPosition();
}
