using System.Numerics;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>
/// Where pins of one kind would lie on each other that merely call to collect something, one of them stands for all. The others come when it
/// has been answered, or when the view comes nearer and parts them.
/// </summary>
internal sealed class PinCrowds
{
    /// <summary>Canvas units between two pins: nearer than the first, one hides; further than the second, it is there again.</summary>
    private const float Near = 52, Apart = 60;

    private readonly List<Pin> standing = [];

    /// <summary>Who was seen before goes on being seen, so that none flickers while the view moves.</summary>
    public void Thin(HashSet<Pin> pins)
    {
        standing.Clear();
        foreach (var pin in pins)
            if (IsCollected(pin) && !pin.Anchor.Crowded && pin.Anchor.IsPointInSight) Judge(pin, Near);
        foreach (var pin in pins)
            if (pin.Anchor.Crowded) Judge(pin, Apart);
    }

    /// <summary>Those for which a pin stands.</summary>
    public static List<Pin> Behind(Pin pin, IEnumerable<Pin> pins) =>
        [.. pins.Where(other => other.Anchor.Crowded && Touch(pin, other, Apart))];

    /// <summary>The player can sweep over all of its kind. Any other pin calls him to a thing of its own.</summary>
    private static bool IsCollected(Pin pin) => pin is IDragObjectDataProvider;

    private void Judge(Pin pin, float distance)
    {
        var crowded = false;
        foreach (var other in standing) crowded |= Touch(pin, other, distance);
        if (!crowded) standing.Add(pin);
        pin.Anchor.Crowded = crowded;
    }

    private static bool Touch(Pin one, Pin other, float distance) =>
        one.PinType == other.PinType && Vector2.Distance(one.Anchor.Place, other.Anchor.Place) < distance * one.Anchor.MaxScale;
}
