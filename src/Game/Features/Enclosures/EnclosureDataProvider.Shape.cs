using Halvorn.Core.Cells;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Its cells: as they are stored, or in the Animal Hospital as far as the land reaches.</summary>
public sealed partial class EnclosureDataProvider
{
    private bool HasSoldShape =>
        Owner.Spatial.LocalCells.HasSameShape(Owner.GetModule<GameObjectDefinition>()!.occupation, ignoreTranslation: false);

    /// <summary>Its shape as it is stored and sent.</summary>
    public byte[] Serialize() => Owner.Spatial.LocalCells.Pack();

    /// <summary>Takes a stored shape, in either form. With one that no fence can stand on, it stays as it is.</summary>
    /// <returns>Whether it has that shape now.</returns>
    public bool Deserialize(byte[]? packed)
    {
        if (packed is null) return false;
        if (CellSet.Unpack(packed) is not { } shape || !Shapes.CanBeFenced([.. shape.Select(static cell => (cell.X, cell.Y))]))
        {
            Log.Warning($"The shape of the enclosure {Id} is damaged.");
            return false;
        }

        Owner.Spatial.Reset(Owner.Spatial.X, Owner.Spatial.Y, shape);
        return true;
    }

    /// <inheritdoc cref="Deserialize"/>
    public bool DeserializeCurrentCells() => Deserialize(Data.Cells);

    /// <summary>Tells the server its shape anew, in the form that reaches across a whole park.</summary>
    public void UpdateCells() => new UpdateEnclosureCommand(UpdateAction, this, updateCells: true).Execute();

    /// <summary>The shape that it is shown in becomes its own, with the room that goes with it.</summary>
    /// <param name="blocksAdded">Below 0 if it has shrunk.</param>
    public void KeepShape(int blocksAdded)
    {
        Data.Cells = HasSoldShape ? null : Serialize();
        Data.Space += blocksAdded * SpaceOfExtension;
        SetExtensions(Data.Extensions + blocksAdded);
        UpdatePosition();
    }

    /// <summary>What the server has to know of a new shape.</summary>
    public void AddShape(Dictionary<string, object?> data)
    {
        data.Add("instance_id", Id);
        data.Add("cells", Data.Cells is null ? null : Convert.ToBase64String(Data.Cells));
        data.Add("cell_x", Data.cell_x);
        data.Add("cell_y", Data.cell_y);
    }

    public void OnParkExtended(ParkExtendedMessage message)
    {
        if (InRehab) UpdateCellsToCompletePark();
    }

    /// <summary>The meadow of the Animal Hospital covers all land that isn't set aside.</summary>
    public void UpdateCellsToCompletePark()
    {
        var (land, anchor) = (ServiceLocator.GetService<IExtensionManager>().ExcludeMap, Owner.Spatial.Cell);
        var meadow = new CellSet(0, 0, 0, 0);
        for (var x = 0; x < land.GetLength(0); x++)
        for (var y = 0; y < land.GetLength(1); y++)
            if (land[x, y] == 1) meadow.Add(Cell.GetCell(x - anchor.X, y - anchor.Y));

        Owner.Spatial.Rotation = 0;
        Owner.Spatial.Reset(anchor.X, anchor.Y, meadow);
        UpdateSpace();
        Owner.GetModule<EnclosureContainerModule>()?.OnCellsChanged();
    }

    /// <summary>There, each piece of land brings its room.</summary>
    public void UpdateSpace()
    {
        var land = ServiceLocator.GetService<IExtensionManager>();
        Data.Space = land.GetSpaceForUnlockedExtensions();
        Data.DecoSpace = land.GetDecoSpaceForUnlockedExtensions();
        Data.EnclosureObjectSpace = land.GetEnclosureObjectSpaceForUnlockedExtensions();
    }
}
