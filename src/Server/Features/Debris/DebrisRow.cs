/*
 * Holds one kind of debris as the table gives it, with its size as a pair for placing, and reads a
 * reward's chance, falling back to 100.
 */
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Debris;

/// <summary>A kind of debris in the table "debris".</summary>
internal sealed record DebrisRow(
    string Id, int Width, int Height, int Layers, int Minutes, Price? Price, long PriceInstantPremium, int Xp, IReadOnlyList<Entry> Reward)
    : IObjectTemplate
{
    public (int, int) Size => (Width, Height);

    /// <summary>In percent.</summary>
    public static double ChanceOf(Entry reward) => reward.Number("chance", 100);
}
