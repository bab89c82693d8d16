using Halvorn.Core.Cells;

namespace Halvorn.Core.Input;

/// <summary>A mode that begins where the player looks.</summary>
public interface IStartPositionInputMode
{
    Cell StartPosition { set; }
}
