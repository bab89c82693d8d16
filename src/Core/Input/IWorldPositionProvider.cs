using Halvorn.Core.Cells;

namespace Halvorn.Core.Input;

/// <summary>Knows where the player looks.</summary>
public interface IWorldPositionProvider
{
    Cell GetCurrentWorldViewCell();
}
