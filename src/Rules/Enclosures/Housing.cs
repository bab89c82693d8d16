using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Enclosures;

/// <summary>How much room an enclosure has, and when it can do with less.</summary>
public static class Housing
{
    public static int DecoSpace(int unextended, int increase, int extensions) => unextended + increase * extensions;

    /// <summary>The room for animals that one extension brings, and that goes with it again.</summary>
    /// <param name="aquarium">Its animals live one above the other too.</param>
    /// <param name="constant">Gives a constant of the game by its name.</param>
    public static int SpaceOfExtension(bool aquarium, Func<string, double> constant) =>
        (int)constant("enclosure_extension_space_added") * (aquarium ? (int)constant("enclosure_extension_space_aquarium_multiplier") : 1);

    /// <summary>The meadow of the Animal Hospital takes decorations of every type.</summary>
    public static bool SuitsDecoration(bool sameType, ParkType park) => sameType || park == ParkType.Rehab;

    /// <summary>What keeps an enclosure from giving up one extension.</summary>
    /// <param name="extensions">How many it has.</param>
    /// <param name="animals">Their room, without that of the extension.</param>
    /// <param name="decorations">The same for these.</param>
    public static ShrinkObstacle ObstacleToShrinking(int extensions, Room animals, Room decorations) =>
        extensions <= 0 ? ShrinkObstacle.MinSize
        : animals.Used > 0 && !animals.Takes(0) ? ShrinkObstacle.Animals
        : !decorations.Takes(0) ? ShrinkObstacle.Decorations
        : ShrinkObstacle.None;
}
