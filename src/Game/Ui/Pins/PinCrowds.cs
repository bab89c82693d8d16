using System.Numerics;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>
/// Where pins of one kind would lie on each other, one of them stands for all. The others come when it has been answered, or when the view
/// comes nearer and parts them. Of many in one view, as after a long absence, only a few are seen, so that the player finds his park.
/// </summary>
internal sealed class PinCrowds
{
    /// <summary>Canvas units between two pins: nearer than the first, one hides; further than the second, it is there again.</summary>
    private const float Near = 52, Apart = 60;

    /// <summary>How much further from each other those of a throng stand.</summary>
    private const float Room = 5;

    /// <summary>So many of a kind in one view are a throng, until so few are left.</summary>
    private const int Many = 8, Few = 5;

    private readonly List<Pin> standing = [];
    private readonly Dictionary<string, int> counts = [];
    private readonly HashSet<string> throngs = [];

    /// <summary>Who was seen before goes on being seen, so that none flickers while the view moves.</summary>
    /// <param name="swept">The player is sweeping over all pins of this kind, and has to see them.</param>
    public void Thin(HashSet<Pin> pins, string? swept)
    {
        FindThrongs(pins, swept);
        standing.Clear();
        foreach (var pin in pins)
            if (!pin.Anchor.Crowded && pin.Anchor.IsPointInSight) Judge(pin, Near);
        foreach (var pin in pins)
            if (pin.Anchor.Crowded) Judge(pin, Apart);
    }

    /// <summary>Those for which a pin stands.</summary>
    public static List<Pin> Behind(Pin pin, IEnumerable<Pin> pins) =>
        [.. pins.Where(other => other.Anchor.Crowded && Touch(pin, other, Apart))];

    private void FindThrongs(HashSet<Pin> pins, string? swept)
    {
        // A kind that has gone out of sight is a throng no longer.
        foreach (var kind in counts.Keys) counts[kind] = 0;
        foreach (var pin in pins)
            if (pin.Anchor.IsPointInSight) counts[pin.PinType] = counts.GetValueOrDefault(pin.PinType) + 1;
        foreach (var (kind, count) in counts)
            if (kind == swept || count <= Few) throngs.Remove(kind);
            else if (count >= Many) throngs.Add(kind);
    }

    private void Judge(Pin pin, float distance)
    {
        if (throngs.Contains(pin.PinType)) distance *= Room;
        var crowded = false;
        foreach (var other in standing) crowded |= Touch(pin, other, distance);
        if (!crowded) standing.Add(pin);
        pin.Anchor.Crowded = crowded;
    }

    private static bool Touch(Pin one, Pin other, float distance) =>
        one.PinType == other.PinType && Vector2.Distance(one.Anchor.Place, other.Anchor.Place) < distance * one.Anchor.MaxScale;
}
