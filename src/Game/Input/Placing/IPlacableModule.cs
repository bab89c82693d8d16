using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>Says where its entity may stand, and takes part while the player places or moves it.</summary>
public interface IPlacableModule
{
    /// <summary>The camera comes as near as suits its size.</summary>
    bool AdjustZoomToBounds { get; }

    /// <summary>What it is being placed from; none if it is only moved.</summary>
    IProductTemplate? Product { get; set; }

    /// <summary>The stack that it comes from.</summary>
    IUserProduct? UserProduct { get; set; }

    /// <summary>A new one isn't given up without <see cref="ConfirmCancel"/>.</summary>
    bool RequiresCancelConfirmation { get; }

    /// <summary>The cells on which it can't stand as it is now. Both lists change when it does: copy them to keep them.</summary>
    /// <param name="reasons">Empty exactly if it may stay there.</param>
    /// <param name="forceRefresh">Looks again, although it hasn't moved.</param>
    IReadOnlyList<Cell> GetInvalidCells(out IReadOnlyList<NotPlacableReason> reasons, bool forceRefresh);

    IEnumerable<Cell> GetOccupiedCells();

    /// <summary>Only what belongs into enclosures answers this.</summary>
    bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained);

    /// <summary>For the search of a free place.</summary>
    bool IsCellBlocked(Cell cell);

    bool MayStartPlacement();

    /// <summary>Asked first, if it is a new one.</summary>
    bool MayStartCreatePlacement();

    /// <summary>Points at where it could go.</summary>
    void HighlightEntities();

    /// <summary>The player has begun, or has let go of it.</summary>
    void PlacementStarted();

    /// <param name="targetRotation">In degrees; it has it already.</param>
    void ShowRotationEfect(float targetRotation);

    /// <summary>Calls back at once, or when the player has answered a question.</summary>
    void GetUserConfirmation(PlacementConfirmed confirmed);

    /// <summary>It stays. The server is told right after.</summary>
    void PlacementCommit();

    bool PlacementCanceled();

    /// <summary>Chooses what becomes of a new one that the player gives up.</summary>
    void ConfirmCancel(Action performPlacementAction, Action cancelAction);
}
