/*
 * Turns a Tool, or its name after "tool_", into a few solids placed around the origin, which
 * serves as the grip. Recipe parses the name without regard to case, has Of build the parts in
 * Coral and wraps them in a ClayModel of the same name; code in the assembly can also call Of with
 * a paint of its own. Of picks the parts by a switch and leaves the longest list to WateringCan,
 * and both draw thin parts through Rod. No state is kept, and each call builds new solids.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>Tools and treats, built around the hand that holds them.</summary>
public static class Tools
{
    /// <summary>A tool by itself, to be put into somebody's hand.</summary>
    /// <param name="name">As in "tool_broom".</param>
    /// <returns>None if it is no tool.</returns>
    public static ClayModel? Recipe(string name) =>
        name.StartsWith("tool_", StringComparison.Ordinal) && Enum.TryParse<Tool>(name["tool_".Length..], ignoreCase: true, out var tool)
            ? new ClayModel(name).Add(Of(tool, Coral)) : null;

    /// <summary>
    /// Where a head sits on a slanted handle, its nod follows the slant: the shovel's handle drops
    /// 0.36 over 0.25 along z, about 35 degrees, hence nod -35, and it passes almost exactly
    /// through the origin. Change one and the other has to follow. The paint does not reach every
    /// tool: Shovel, Hammer and Palette ignore it. A value without a case, such as None, gives an
    /// empty array, so "tool_none" yields a model without solids and not null.
    /// </summary>
    internal static Solid[] Of(Tool tool, Paint paint) => tool switch
    {
        Tool.Broom =>
        [
            Rod(Oak, new(0, 0.26f, -0.2f), new(0, -0.2f, 0.17f), 0.015f),
            new Box(Sun.Times(0.95f), 0.20f, 0.11f, 0.055f, 0.015f).Turned(nod: -38).At(0, -0.3f, 0.2f),
            new Box(paint, 0.13f, 0.04f, 0.062f, 0.01f).Turned(nod: -38).At(0, -0.225f, 0.18f),
        ],
        Tool.WateringCan => WateringCan(paint, paint.Times(0.85f)),
        Tool.Bucket =>
        [
            new Lathe(paint, 10, new(0, -0.2f), new(0.065f, -0.2f), new(0.09f, -0.06f), new(0.08f, -0.06f), new(0, -0.09f)),
            Rod(Iron, new(-0.085f, -0.06f, 0), default, 0.007f),
            Rod(Iron, new(0.085f, -0.06f, 0), default, 0.007f),
        ],
        Tool.Shovel =>
        [
            Rod(Oak, new(0, 0.2f, -0.14f), new(0, -0.16f, 0.11f), 0.015f),
            Rod(Oak, new(-0.05f, 0.2f, -0.14f), new(0.05f, 0.2f, -0.14f), 0.015f),
            new Box(Slate, 0.13f, 0.17f, 0.02f, 0.008f).Turned(nod: -35).At(0, -0.29f, 0.2f),
        ],
        Tool.Hammer =>
        [
            Rod(Oak, new(0, -0.05f, 0), new(0, 0.13f, 0), 0.014f),
            new Box(Iron, 0.05f, 0.05f, 0.13f, 0.01f).At(0, 0.12f, 0.01f),
        ],
        Tool.TrashBag =>
        [
            new Lathe(
                paint, 8, new(0, -0.27f), new(0.09f, -0.25f), new(0.12f, -0.16f), new(0.08f, -0.05f), new(0.025f, -0.01f), new(0.05f, 0.03f),
                new(0, 0.02f)),
        ],
        Tool.DoctorsBag =>
        [
            new Box(paint, 0.08f, 0.13f, 0.2f, 0.025f).At(0, -0.17f, 0),
            new Box(Snow, 0.084f, 0.05f, 0.02f, 0).At(0, -0.13f, 0),
            new Box(Snow, 0.084f, 0.02f, 0.05f, 0).At(0, -0.115f, 0),
            Rod(Walnut, new(0, -0.04f, -0.05f), default, 0.01f),
            Rod(Walnut, new(0, -0.04f, 0.05f), default, 0.01f),
        ],
        Tool.Balloon =>
        [
            Rod(Snow, default, new(0.02f, 0.82f, 0), 0.005f),
            Lathe.Ball(paint.Shiny, 0.17f, 12, 8).Scaled(1, 1.2f, 1).At(0.02f, 0.99f, 0),
        ],
        Tool.IceCream =>
        [
            new Lathe(Sand, 8, new(0.008f, -0.05f), new(0.04f, 0.06f), new(0, 0.06f)).Turned(nod: 60).At(0, 0, 0.03f),
            Lathe.Ball(paint, 0.052f, 8, 6).At(0, 0.045f, 0.1f),
        ],
        Tool.Camera =>
        [
            new Box(Iron, 0.12f, 0.075f, 0.05f, 0.012f).At(0, 0.01f, 0.04f),
            Lathe.Post(Iron.Times(0.8f), 0.03f, 0.045f, 10).Turned(nod: 90).At(0, 0.045f, 0.06f),
            new Box(paint, 0.04f, 0.02f, 0.03f, 0.005f).At(0.03f, 0.085f, 0.04f),
        ],
        Tool.Notepad =>
        [
            new Box(paint, 0.1f, 0.14f, 0.015f, 0.005f).Turned(nod: -50).At(0, 0, 0.03f),
            new Box(Snow, 0.085f, 0.12f, 0.01f, 0.002f).Turned(nod: -50).At(0, 0.014f, 0.025f),
        ],
        Tool.Palette =>
        [
            Slab.Disc(Driftwood, 0.09f, 0.02f, 12).Turned(nod: 70).At(0, 0.01f, 0.07f),
            Lathe.Ball(Coral, 0.02f, 6, 3).At(-0.045f, 0.035f, 0.075f),
            Lathe.Ball(Sun, 0.02f, 6, 3).At(-0.015f, 0.035f, 0.095f),
            Lathe.Ball(Sky, 0.02f, 6, 3).At(0.015f, 0.035f, 0.075f),
            Lathe.Ball(Leaf, 0.02f, 6, 3).At(0.045f, 0.035f, 0.095f),
        ],
        Tool.Flag =>
        [
            Rod(Oak, new(0, -0.1f, 0), new(0, 0.5f, 0.02f), 0.012f),
            new Box(paint, 0.2f, 0.13f, 0.012f, 0.004f).At(0.11f, 0.35f, 0.02f),
        ],
        Tool.Ball => [Lathe.Ball(paint, 0.05f, 9, 6).At(0, 0.03f, 0.03f)],
        _ => [],
    };

    /// <summary>
    /// The three handle rods share the points (0, 0.01, -0.03) and (0, 0.01, 0.05), so a joint has
    /// to be moved in both rods that meet there. The spout rises 0.11 over 0.14 along z, about 52
    /// degrees from upright, and the piece at its end nods 50 to sit nearly square on it.
    /// </summary>
    private static Solid[] WateringCan(Paint paint, Paint handle) =>
    [
        Lathe.Post(paint, 0.085f, 0.14f, 10, 0.02f, 0.9f).At(0, -0.21f, 0.02f),
        Rod(paint, new(0, -0.17f, 0.1f), new(0, -0.06f, 0.24f), 0.018f),
        Lathe.Post(handle, 0.035f, 0.02f).Turned(nod: 50).At(0, -0.06f, 0.24f),
        Rod(handle, new(0, -0.08f, -0.05f), new(0, 0.01f, -0.03f), 0.013f),
        Rod(handle, new(0, 0.01f, -0.03f), new(0, 0.01f, 0.05f), 0.013f),
        Rod(handle, new(0, 0.01f, 0.05f), new(0, -0.08f, 0.08f), 0.013f),
    ];

    /// <summary>
    /// Lathe.Rod takes a radius for each end; passing the same one twice keeps the rod from
    /// tapering.
    /// </summary>
    private static Solid Rod(Paint paint, Vector3 from, Vector3 to, float radius) => Lathe.Rod(paint, from, to, radius, radius);
}
