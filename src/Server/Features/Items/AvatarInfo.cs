/*
 * Describes a wearable product by its slot, group and two colours, which Colour.Parse reads from
 * hexadecimal text.
 */
using System.Drawing;

namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>Something that the player's figure can wear.</summary>
internal sealed record AvatarInfo(int EquipmentType, string EquipmentGroupId, AvatarInfo.Colour BaseColor, AvatarInfo.Colour ShadowColor)
{
    internal sealed record Colour(int R, int G, int B)
    {
        public static Colour Parse(string hex)
        {
            // The lowest three bytes count: "FF8000" becomes 255, 128, 0. Alpha is dropped.
            var colour = Color.FromArgb(Convert.ToInt32(hex, 16));
            return new Colour(colour.R, colour.G, colour.B);
        }
    }
}
