using Halvorn.Core.Cells;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>An enclosure has been moved or turned while it was empty.</summary>
public sealed class UpdateEnclosureCommand(string name, EnclosureDataProvider enclosure) : UpdateEntityCommand(name, enclosure)
{
    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        foreach (var contents in (string[])["animal_positions", "enclosure_object_positions", "enclosure_deco_positions"])
            data.Add(contents, Array.Empty<Cell>());
    }
}
