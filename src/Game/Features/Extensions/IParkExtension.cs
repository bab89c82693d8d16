using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>A piece of land by which a park can grow.</summary>
public interface IParkExtension
{
    MongoId extension_id { get; }
    IBasePrice? Price { get; }

    /// <summary>From which level on it is sold.</summary>
    int Level { get; }

    int Width { get; }
    int Height { get; }
    int CellX { get; }
    int CellY { get; }

    /// <summary>The terrain that it counts as once it is the player's, whatever is seen there.</summary>
    string? OverrideTerrain { get; }

    /// <summary>In a park that is one enclosure, it is no part of that.</summary>
    bool ExcludeEnclosure { get; set; }

    /// <summary>The room that it adds to such an enclosure: for what animals use, for decorations, and for the animals.</summary>
    int EnclosureObjectSpaceIncrease { get; }
    int DecoSpaceIncrease { get; }
    int SpaceIncrease { get; }

    Rectangle2D Area => new(CellX, CellY, Width, Height);

    /// <summary>On the ground.</summary>
    Vector3 Middle => new(CellX + Width / 2f, 0, CellY + Height / 2f);
}
