/*
 * Holds one kind of decoration as the table gives it and turns its hours into durations. Fractions
 * are allowed: 0.5 WaterHours are 30 minutes, and 0.25 DropHours are 900 seconds, cut to whole
 * ones.
 */
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Decorations;

/// <summary>A kind of decoration in the table "decorations".</summary>
internal sealed record DecorationRow(
    string Id, string Type, string Subtype, int Popularity, int Width, int Height, double WaterHours, int WaterXp, int PlacementXp,
    string Event, int DropAmount, double DropHours) : IObjectTemplate
{
    public (int, int) Size => (Width, Height);
    public bool IsPlant => Type == "plant";
    public TimeSpan WaterDuration => TimeSpan.FromHours(WaterHours);

    /// <summary>In seconds.</summary>
    public int DropDuration => (int)(DropHours * 3600);
}
