using Halvorn.Fennic.Features.Enclosures;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>What the pins of enclosures and of the objects in them have in common.</summary>
internal static class NeedPins
{
    private const int AboveWater = 200;

    public static int OffsetIn(EnclosureType type) => type == EnclosureType.Water ? AboveWater : 0;
}
