/*
 * Turns a gender into icon names, the other gender or a render state. Each method tests for Female
 * alone, so any other value is treated as male.
 */
using Halvorn.Fennic.Rules.Animals;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>The signs of the genders.</summary>
public static class GenderExtensions
{
    public static string GetBrownIcon(this Gender gender) => gender == Gender.Female ? "icon_women" : "icon_men";

    public static string GetSmallIcon(this Gender gender) => gender == Gender.Female ? "icon_female_small" : "icon_male_small";

    public static string GetBigIcon(this Gender gender) => gender == Gender.Female ? "icon_female_big" : "icon_male_big";

    /// <summary>
    /// ChangeAnimalGenderCommand relies on this giving back the first gender when it is applied
    /// twice.
    /// </summary>
    public static Gender Opposite(this Gender gender) => gender == Gender.Female ? Gender.Male : Gender.Female;

    /// <summary>What a model calls the looks of a grown animal.</summary>
    public static string GetRenderState(this Gender gender) => gender == Gender.Female ? "female" : "male";
}
