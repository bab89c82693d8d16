using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Upgrades;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Something for the inside of an enclosure, in the table "objects".</summary>
internal sealed record EnclosureObjectRow(
    string Id, string EnclosureType, string Type, int Width, int Height, int NeededSpace, int BonusXpFactor, Price ChargePrice,
    int Popularity, int PlacementXp, IReadOnlyList<UpgradeRow> Upgrades) : IObjectTemplate
{
    public (int, int) Size => (Width, Height);

    public bool IsDecoration => Type == "deco";

    /// <summary>What it meets by itself; none for shelters and decorations.</summary>
    public string? Need => Type switch { "feeding" => "food", "drinking" => "care", "toy" => "play", _ => null };
}
