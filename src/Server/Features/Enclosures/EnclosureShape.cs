using System.Buffers.Text;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>The cells of an enclosure as the text in which they are stored and sent.</summary>
internal static class EnclosureShape
{
    /// <returns>None if there is no text, if it is damaged, or if no fence can stand on such cells.</returns>
    public static CellSet? Read(string? text) =>
        text is not null && Base64.IsValid(text) && CellSet.Unpack(Convert.FromBase64String(text)) is { } shape
        && Shapes.CanBeFenced([.. shape.Select(static cell => (cell.X, cell.Y))]) ? shape : null;

    public static string Write(CellSet shape) => Convert.ToBase64String(shape.Pack());
}
